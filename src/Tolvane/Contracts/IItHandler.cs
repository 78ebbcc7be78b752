namespace Tolvane.Contracts;

/// <summary>One ad between two screens.</summary>
public interface IItHandler
{
    /// <summary>Shows it; answers whether it was seen.</summary>
    Task<bool> RequestIt();
}
