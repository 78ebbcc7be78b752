using System.Reflection;

namespace Tolvane.Core.Conditionals;

/// <summary>Finds condition methods by name and checks their shape, once for each. Failures are not remembered.</summary>
internal static class ConditionalsMethodCache
{
    private const BindingFlags InstanceMethods = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<(Type Asset, string Name), MethodInfo> Methods = [];
    private static readonly Dictionary<(Type Asset, Type Value, string Name), Delegate> Choosers = [];
    private static readonly Dictionary<(Type Asset, Type Value, string Name), Delegate> Getters = [];

    public static MethodInfo? GetOrAddMethod(Type type, string methodName)
    {
        if (Methods.TryGetValue((type, methodName), out var known))
            return known;
        var method = FindMethod(type, methodName);
        if (method != null)
            Methods.Add((type, methodName), method);
        return method;
    }

    /// <exception cref="ArgumentException">There is no such method, or it does not choose one T from a list of T.</exception>
    public static Func<ConditionAsset, List<T>, T?> GetOrAddDelegate<T>(Type conditionType, string methodName)
    {
        var key = (conditionType, typeof(T), methodName);
        if (Choosers.TryGetValue(key, out var known))
            return (Func<ConditionAsset, List<T>, T?>)known;

        var method = GetMethod(conditionType, methodName);
        var value = typeof(T).Name;
        CheckShape(method, typeof(T), [typeof(List<T>)], $"{value} Method(List<{value}>)");
        T? Choose(ConditionAsset target, List<T> candidates) => (T?)Call(method, target, candidates);
        Choosers.Add(key, (Func<ConditionAsset, List<T>, T?>)Choose);
        return Choose;
    }

    /// <exception cref="ArgumentException">There is no such method, or it does not answer a T without arguments.</exception>
    public static Func<ConditionAsset, T?> GetOrAddNoArgDelegate<T>(Type conditionType, string methodName)
    {
        var key = (conditionType, typeof(T), methodName);
        if (Getters.TryGetValue(key, out var known))
            return (Func<ConditionAsset, T?>)known;

        var method = GetMethod(conditionType, methodName);
        CheckShape(method, typeof(T), [], $"{typeof(T).Name} Method()");
        T? Get(ConditionAsset target) => (T?)Call(method, target);
        Getters.Add(key, (Func<ConditionAsset, T?>)Get);
        return Get;
    }

    /// <summary>Private methods of a base class are invisible from its subclasses, so the bases are asked one by one.</summary>
    private static MethodInfo? FindMethod(Type? type, string methodName)
    {
        var method = type?.GetMethod(methodName, InstanceMethods);
        return method != null || type?.BaseType == null ? method : FindMethod(type.BaseType, methodName);
    }

    private static MethodInfo GetMethod(Type type, string methodName) =>
        GetOrAddMethod(type, methodName)
        ?? throw new ArgumentException($"Method '{methodName}' not found in type '{type.FullName}'.");

    private static void CheckShape(MethodInfo method, Type result, Type[] parameters, string signature)
    {
        var fits = method.ReturnType == result && method.GetParameters().Select(p => p.ParameterType).SequenceEqual(parameters);
        if (!fits)
            throw new ArgumentException($"Method '{method.Name}' must have signature '{signature}'.");
    }

    private static object? Call(MethodInfo method, ConditionAsset target, params object[] arguments) =>
        method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
}
