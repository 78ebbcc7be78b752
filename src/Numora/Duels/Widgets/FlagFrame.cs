/*
 * Draws a country's flag in a raised frame and copes with countries that have none. Make builds
 * frame, rounded cloth and gloss with the cloth transparent; Show then either fades the picture in
 * or deactivates the frame and raises Missed, so that the owner can close the gap. ShowBoth
 * decides for two frames together. Owners have to subscribe to Missed before Show, as it isn't
 * repeated for late listeners.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Core;
using Tolvane.Players;
using Tolvane.Profiles;

namespace Numora.Duels.Widgets;

/// <summary>A flag in a porcelain frame. Where no flag is known the frame is gone, and what stands around it moves together.</summary>
internal sealed class FlagFrame : Component
{
    /// <summary>
    /// Height to width: a flag 372 wide is 248 high. Border and Radius are shares of the width too,
    /// so a frame keeps its look at any size.
    /// </summary>
    private const float Shape = 2 / 3f;
    private const float Border = 0.028f;
    private const float Radius = 0.11f;
    private const float FadeSeconds = 0.1f;

    /// <summary>
    /// White at 20 percent opacity to a dark tone at 14 percent, laid over the picture.
    /// </summary>
    private static readonly Tone Gloss = new(SKColors.White.WithAlpha(51), new SKColor(0x2B, 0x23, 0x43, 36));

    private CanvasGroup _cloth = null!;
    private Image _picture = null!;

    /// <summary>No flag of the country is known.</summary>
    public event Action? Missed;

    public Sprite? Flag { get; private set; }

    /// <param name="width">Of the flag, without its frame.</param>
    public static FlagFrame Make(Node parent, float x, float y, float width)
    {
        var (height, border) = (width * Shape, width * Border);
        // One border lies above the flag and two below, where the frame has its foot. Moving the
        // frame down by half a border keeps the flag itself centred on y.
        var frame = Surfaces.Part(parent, Frame(width), x, y + border / 2, width + 2 * border, height + 3 * border);
        frame.Node.Name = "Flag";
        var cloth = new Node("Cloth", frame.Node);
        cloth.Rect.Top(0, border + height / 2, width, height);
        // The inner corner is rounder by one border less than the outer, so the frame keeps an
        // even width around it.
        cloth.Add<RectMask>(mask => mask.Radius = width * Radius - border);
        var picture = Node.Filling("Picture", cloth).Add<Image>(image => image.RaycastTarget = false);
        Surfaces.On(Node.Filling("Gloss", cloth), new FlatPart(Gloss, 0));
        return frame.Node.Add<FlagFrame>(flag => (flag._cloth, flag._picture) = (cloth.Add<CanvasGroup>(group => group.Alpha = 0), picture));
    }

    /// <summary>Both sides at once: where one country is unknown, neither shows any.</summary>
    public static void ShowBoth(FlagFrame player, FlagFrame opponent, PlayerProfile profile)
    {
        var own = DependencyProvider.Get<DeviceDetails>().GetCountryCode();
        // An opponent from the player's country takes the device's code, whatever the profile
        // says.
        var other = profile.IsFromPlayerCountry ? own : profile.CountryCode;
        var (left, right) = (Find(own), Find(other));
        // Each side depends on the other's sprite: with one missing, both frames get null and both
        // raise Missed.
        player.Show(right == null ? null : left);
        opponent.Show(left == null ? null : right);
    }

    public void Show(Sprite? flag, float seconds = FadeSeconds)
    {
        Flag = flag;
        // The node is switched before Missed is raised, so listeners and later layouts already
        // find it inactive.
        Node.SetActive(flag != null);
        if (flag == null)
        {
            Missed?.Invoke();
            return;
        }

        _picture.Sprite = flag;
        Tween.Alpha(_cloth, 1, seconds);
    }

    /// <summary>
    /// A blank code counts as no country. Others are looked up in upper case, independent of the
    /// device's language.
    /// </summary>
    private static Sprite? Find(string? country) => string.IsNullOrWhiteSpace(country)
        ? null
        : DependencyProvider.Get<PlayerProfileManager>().GetFlagTexture(country.ToUpperInvariant());

    private static RaisedPart Frame(float width) =>
        new(Theme.Style.Colour.Porcelain, Theme.Style.Colour.BiscuitDeep, width * Border, width * Radius) { Shadow = Parts.Cast(Theme.Style.Shadow.Small) };
}
