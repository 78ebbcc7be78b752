/*
 * Finds the methods of a panel that carry CheatButtonAttribute and makes them callable from
 * widgets. Of climbs from the panel's class to its base classes and keeps the methods whose
 * parameters match what Expect derives from the declaration. That check comes before any widget
 * exists, because Run passes its arguments by reflection, where a wrong count or type would only
 * show when the widget is used.
 */
using System.Reflection;
using Tolvane.Common;

namespace Tolvane.DeveloperTools;

/// <summary>An operation that a panel offers.</summary>
internal sealed record Cheat(MethodInfo Operation, CheatButtonAttribute Declaration)
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public string Name => Operation.Name;

    public string Label => Declaration.Label.Length > 0 ? Declaration.Label : Name;

    private int Inputs => Declaration.InputCount;

    /// <summary>Those of the most derived class first, each class in the order in which it is written.</summary>
    public static List<Cheat> Of(Type panel)
    {
        var cheats = new List<Cheat>();
        // Reflection on a derived type leaves out the private methods of its base classes, so each
        // class is asked for its own. An override without the attribute is passed over, but the
        // marked base method is still listed and invoking it runs the override.
        for (var type = panel; type != null; type = type.BaseType)
            cheats.AddRange(type.GetMethods(Own | BindingFlags.DeclaredOnly)
                .OrderBy(operation => operation.MetadataToken)
                .Select(operation => (Operation: operation, Declaration: operation.GetCustomAttribute<CheatButtonAttribute>(inherit: false)))
                .Where(found => found.Declaration != null)
                .Select(found => new Cheat(found.Operation, found.Declaration!))
                .Where(cheat => cheat.ValidateMethodSignature()));
        return cheats;
    }

    /// <summary>An operation that does not fit its widget is reported; nobody could call it.</summary>
    public bool ValidateMethodSignature()
    {
        // Types must be equal and in the same order: a long where an int is expected drops the
        // operation. Too few labels only bring a warning, and no labels at all bring none.
        var actual = Operation.GetParameters().Select(parameter => parameter.ParameterType).ToList();
        var (expected, rule) = Expect();
        if (!actual.SequenceEqual(expected))
            Dudodu.LogError($"[CheatButton] {Name}: {rule}, but has ({string.Join(", ", actual.Select(type => type.Name))}).");
        else if (Declaration.InputLabels.Length is > 0 and var labels && labels < Inputs)
            Dudodu.LogWarning(
                $"[CheatButton] {Name}: InputLabels length ({labels}) does not match InputCount ({Inputs}). "
                + "Trailing fields will use default placeholder.");
        return actual.SequenceEqual(expected);
    }

    /// <summary>Ends with the operation, which may take its time.</summary>
    public Task Run(object panel, params object[] arguments) =>
        Operation.Invoke(panel, BindingFlags.DoNotWrapExceptions, null, arguments, null) as Task ?? Task.CompletedTask;

    /// <summary>What a toggle shows at first; null where nobody says so.</summary>
    public bool? GetInitialState(object panel)
    {
        var getter = Declaration.InitialStateGetter;
        if (getter.Length == 0)
            return null;
        // Only a method without parameters that returns exactly bool is accepted. It may be
        // non-public, but one inherited from a base class must not be private there, or this
        // lookup misses it.
        if (panel.GetType().GetMethod(getter, Own, []) is { } known && known.ReturnType == typeof(bool))
            return (bool)known.Invoke(panel, [])!;

        Dudodu.LogWarning(
            $"[CheatButton] {Name}: InitialStateGetter '{getter}' not found or has wrong signature. Expected: bool MethodName().");
        return null;
    }

    private (IEnumerable<Type> Types, string Rule) Expect()
    {
        var texts = Enumerable.Repeat(typeof(string), Inputs);
        // The widget type decides before the input count does. A dropdown with InputCount 2
        // expects (int, string, string), while a toggle expects (bool) whatever its InputCount.
        return Declaration.WidgetType switch
        {
            CheatWidgetType.Dropdown => (texts.Prepend(typeof(int)), $"Dropdown method must have signature ({string.Join(", ", Words("int"))})"),
            CheatWidgetType.Toggle => ([typeof(bool)], "Toggle method must have signature (bool)"),
            _ when Inputs > 0 => (texts, $"Button method with InputCount={Inputs} must have signature ({string.Join(", ", Words())})"),
            _ => (texts, "Button method with InputCount=0 must have no parameters"),
        };
    }

    private IEnumerable<string> Words(params string[] first) => first.Concat(Enumerable.Repeat("string", Inputs));
}
