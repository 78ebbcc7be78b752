namespace Tolvane.Config.Remote;

/// <summary>Settings that know their entry of the remote configuration. A type belongs to one entry.</summary>
public interface IKeyedRuntime
{
    static abstract string Key { get; }
}
