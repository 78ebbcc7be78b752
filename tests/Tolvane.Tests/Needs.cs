using Tolvane.Contracts;
using Tolvane.Core;

namespace Tolvane.Tests;

internal static class Needs
{
    /// <summary>Hands over what the manager has named, as the boot does: those that are given here, and those that are bound.</summary>
    /// <remarks>What the test has not got is there all the same, as one whose start has failed. Only what cannot be made is missing.</remarks>
    public static T With<T>(this T manager, params IManager[] others)
        where T : IManager
    {
        var found = manager.Dependencies.Select(type => (type, Manager: others.FirstOrDefault(type.IsInstanceOfType) ?? FindBound(type) ?? MakeFailed(type)));
        manager.SetDependencies(found.Where(need => need.Manager != null).ToDictionary(need => need.type, need => need.Manager!));
        return manager;
    }

    private static IManager? FindBound(Type type)
    {
        try
        {
            return (IManager)DependencyProvider.TryGetInstance(type);
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }

    private static IManager? MakeFailed(Type type)
    {
        if (type == typeof(GameCallbacksHandler))
            return new GameCallbacksHandler(new SilentGame()) { HasFailed = true };
        if (type.IsAbstract || type.GetConstructor([]) == null)
            return null;

        var manager = ((IManager)Activator.CreateInstance(type)!).With();
        manager.HasFailed = true;
        return manager;
    }
}
