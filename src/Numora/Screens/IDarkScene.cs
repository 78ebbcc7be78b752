namespace Numora.Screens;

/// <summary>A screen that is dark at times: what lies beside it darkens too.</summary>
internal interface IDarkScene
{
    bool IsDark { get; }
}
