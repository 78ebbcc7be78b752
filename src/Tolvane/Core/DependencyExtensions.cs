namespace Tolvane.Core;

public static class DependencyExtensions
{
    /// <summary>The manager that was handed over under its own type.</summary>
    /// <exception cref="InvalidOperationException">The owner of the map did not name it among its needs.</exception>
    public static T Get<T>(this IReadOnlyDictionary<Type, IManager> dependencies)
        where T : class, IManager =>
        dependencies.GetValueOrDefault(typeof(T)) as T
            ?? throw new InvalidOperationException($"{typeof(T).Name} was not handed over: it must be named among the dependencies.");
}
