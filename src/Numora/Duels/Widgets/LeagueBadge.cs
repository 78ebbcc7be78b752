/*
 * Shows the league's badge with a glow behind it and its name below, and opens the list of leagues
 * on a tap. Make puts glow, picture and caption in place for both window shapes, with the
 * lowest-numbered art and a sample name; Show replaces both with the given league's.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Scene;
using Numora.Constants;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Duels.Widgets;

/// <summary>The player's league, large and with its name. A tap shows all leagues.</summary>
internal sealed class LeagueBadge : Component
{
    private const float Size = 560;
    private const float WideCaption = 944;

    public required Image Badge { get; init; }

    public required VelkoText Caption { get; init; }

    /// <param name="y">The badge's middle.</param>
    public static LeagueBadge Make(Node content, float y, float captionY)
    {
        // Made before the badge so that it lies behind it, and given the same middle in both
        // layouts.
        Lights.Glow(content, 0, y, 520, Theme.Style.Colour.HoneyLight, 0.75f).Wide((rect, _) => rect.Below(WideDuels.LeagueX, WideDuels.LeagueY));
        var badge = Surfaces.Art(content, "duel-badge-0", 0, y, Size).Wide((rect, frame) =>
        {
            // In a wide window the size follows the frame, starting from the usual 560.
            var size = WideDuels.LeagueSize(frame, Size);
            rect.Below(WideDuels.LeagueX, WideDuels.LeagueY, size, size);
        });
        badge.Node.Name = "Badge";
        badge.Node.Add<HitArea>();
        Buttons.On(badge.Node).DoOnClick += ShowAllLeagues;
        var caption = Plates.Chip(content, "Bronze I", 0, captionY, 48, 84);
        // Chip returns the text, whose parent is the plate around it; the plate is what has to
        // move.
        caption.Node.Parent!.Rect.Wide((rect, _) => rect.Below(WideDuels.LeagueX, WideCaption));
        return badge.Node.Add(new LeagueBadge { Badge = badge, Caption = caption });
    }

    public void Show(BattleModeLeague league)
    {
        Badge.Sprite = DependencyProvider.Get<BattleModeFeature>().GetSpriteForLeague(league);
        Caption.SetText(LeagueRules.NameOf(league));
    }

    private static void ShowAllLeagues()
    {
        // The tap is tracked with the screen it was made on, before the popup opens.
        DialogTrack.AddPlain(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_DUELS_BADGE, TrackingConstants.TRACK_CLICK);
        ScreenManager.OpenPopup<BadgeTiersPopup>();
    }
}
