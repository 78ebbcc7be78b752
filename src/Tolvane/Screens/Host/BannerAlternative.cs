using Engine.Scene;
using Engine.Typography;

namespace Tolvane.Screens.Host;

/// <summary>Stands in the banner's room while no banner shows.</summary>
public sealed class BannerAlternative : Component
{
    public TextLabel? NameText { get; set; }

    public bool CurrentState { get; private set; } = true;

    public void SetBannerStatus(bool status)
    {
        NameText?.Node.SetActive(status);
        CurrentState = status;
    }
}
