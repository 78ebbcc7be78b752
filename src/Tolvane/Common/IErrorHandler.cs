namespace Tolvane.Common;

/// <summary>Where work that nobody awaits reports what went wrong.</summary>
public interface IErrorHandler
{
    void HandleError(Exception exception);

    void HandleLog(string text);
}
