/*
 * Searches the object graph by reflection, breadth first, from the static fields of the assemblies
 * named in Ours. Roots gives the starting values, Inside the values one step further on, and each
 * carries the path of field names that led to it. Find returns the path of the first match.
 */
using System.Reflection;

namespace Numora.Tests.Screens;

/// <summary>Finds what keeps an object in memory, so that a failing test names the field to clear.</summary>
internal static class Holder
{
    /// <summary>
    /// Only the fields a type declares itself, since the private ones of a base class are not
    /// listed for a derived type. Ancestors supplies the base classes one by one.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const BindingFlags Static = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
    private static readonly string[] Ours = ["Engine", "Tolvane", "Numora"];

    /// <summary>The shortest way from a static field of ours to the object.</summary>
    public static string Find(object target)
    {
        // Compares by reference, because two objects that count as equal may still hold different
        // things.
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var ways = new Queue<(object Value, string Way)>(Roots());
        while (ways.TryDequeue(out var way))
        {
            if (ReferenceEquals(way.Value, target))
                return way.Way;
            // A struct is boxed anew at each reading and could never be recognised, so it is
            // looked into every time. Other objects are entered once, which ends the search where
            // they refer to each other in circles.
            if (way.Value.GetType().IsValueType || seen.Add(way.Value))
                foreach (var next in Inside(way.Value, way.Way))
                    ways.Enqueue(next);
        }

        // The object may still be held by a local variable, a static field of a generic type or
        // another assembly, none of which is a starting point here.
        return "nothing of ours";
    }

    /// <summary>
    /// Open generic types are left out because their static fields cannot be read without type
    /// arguments, and constants because they hold no object of interest.
    /// </summary>
    private static IEnumerable<(object, string)> Roots() =>
        from assembly in AppDomain.CurrentDomain.GetAssemblies()
        where Ours.Contains(assembly.GetName().Name)
        from type in assembly.GetTypes()
        where !type.ContainsGenericParameters
        from field in type.GetFields(Static)
        where MayHold(field.FieldType) && !field.IsLiteral
        let value = field.GetValue(null)
        where value != null
        select (value, $"{type.Name}.{field.Name}");

    private static IEnumerable<(object, string)> Inside(object value, string way)
    {
        if (value is Array array)
            return MayHold(array.GetType().GetElementType()!)
                ? array.Cast<object?>().OfType<object>().Select((item, i) => (item, $"{way}[{i}]"))
                : [];
        // Weak references do not keep their target alive, so a way through them would be a false
        // answer. Reflection objects would lead off into the runtime.
        if (value is Type or MemberInfo or WeakReference || value.GetType().Name.Contains("Weak"))
            return [];

        return from type in Ancestors(value.GetType())
               from field in type.GetFields(Own)
               where MayHold(field.FieldType)
               let held = field.GetValue(value)
               where held != null
               select (held, $"{way} > {field.Name}");
    }

    private static IEnumerable<Type> Ancestors(Type type)
    {
        for (var ancestor = type; ancestor != null && ancestor != typeof(object); ancestor = ancestor.BaseType)
            yield return ancestor;
    }

    /// <summary>
    /// Leaves out types through which no screen can be reached, which keeps the search small, and
    /// pointers and the like, which cannot be followed as objects.
    /// </summary>
    private static bool MayHold(Type type) =>
        type is { IsPrimitive: false, IsPointer: false, IsEnum: false, IsByRefLike: false, IsFunctionPointer: false }
        && type != typeof(string) && type.Namespace != "System.Numerics" && type != typeof(decimal) && type != typeof(DateTime);
}
