using Tolvane.Common;

namespace Tolvane.Core;

/// <summary>
/// Tells features that something happened. A signal is a small type; its listeners are called at once, in order
/// of registration, and only for exactly that type. Main thread only.
/// </summary>
/// <remarks>
/// Lists are replaced, never changed: a delivery under way goes on over the list with which it began.
/// A listener that throws ends the delivery, and its caller sees the exception.
/// </remarks>
public sealed class SignalBus : BaseManager
{
    private readonly Dictionary<Type, Delegate?> _eventListeners = [];

    public void Register<T>(Action<T> listener) =>
        _eventListeners[typeof(T)] = Delegate.Combine(_eventListeners.GetValueOrDefault(typeof(T)), listener);

    /// <summary>Removes the latest registration of the same method of the same object.</summary>
    public void Unregister<T>(Action<T> listener)
    {
        if (!_eventListeners.TryGetValue(typeof(T), out var listeners))
            Dudodu.Log($"Not subscribed to {typeof(T).Name} yet! But you are trying to Unregister listener");
        else if (listeners == null)
            Dudodu.Log($"No listeners for the event {typeof(T).Name} exists but you are trying to Unregister!");
        else
            _eventListeners[typeof(T)] = Delegate.Remove(listeners, listener);
    }

    public void Fire<T>(T signal)
    {
        if (_eventListeners.TryGetValue(typeof(T), out var listeners))
            ((Action<T>?)listeners)?.Invoke(signal);
    }

    public override void Dispose() => _eventListeners.Clear();
}
