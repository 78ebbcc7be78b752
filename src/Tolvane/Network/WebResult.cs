namespace Tolvane.Network;

public enum WebResult
{
    InProgress,
    Success,

    /// <summary>No reply: name, connection, encryption or time-out.</summary>
    ConnectionError,

    /// <summary>The reply is an HTTP error.</summary>
    ProtocolError,

    /// <summary>The reply began, but its body is damaged or incomplete.</summary>
    DataProcessingError,
}
