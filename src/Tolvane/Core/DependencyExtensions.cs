namespace Tolvane.Core;

public static class DependencyExtensions
{
    /// <summary>The manager handed over under its own type, or null where it is missing or of another class.</summary>
    public static T? Get<T>(this IReadOnlyDictionary<Type, IManager> dependencies)
        where T : class, IManager =>
        dependencies.GetValueOrDefault(typeof(T)) as T;
}
