/*
 * Builds the screen that shows a duel's outcome as a change of league. The template fills the
 * background first, then the badge, card and buttons, and hands the parts to the screen's
 * properties, so that the screen can drive them later. Parts that belong to the badge, such as
 * halo and upgrade effect, repeat its row in both the tall and the wide placement; moving the
 * badge means moving them too.
 */
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Scene;
using Numora.Duels.Tickets;
using Numora.Duels.Widgets;
using Numora.Look;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Screens;

namespace Numora.Duels.Results;

internal static class ResultLayout
{
    private const float BadgeRow = 720;
    private const float WideTitle = 268;
    private const float WideHome = 1196;
    private const float WideHomeHeight = 124;

    public static ITemplate Template => ScreenTemplate.Of<BattleModeGameOverScreen>((screen, background, content) =>
    {
        Backdrop.Make(background, Places.Duels);
        // An invisible sheet over the backdrop that catches touches which hit nothing above it.
        Surfaces.On(Node.Filling("Cover", background), new Look.Painters.FlatPart(default(SKColor), 0), catches: true);
        screen.WinLight = Node.Filling("Won", background);
        // The halo lies in the background while the badge lies in the content, so its wide row
        // goes through WideRoom.Behind to meet the badge.
        Lights.Halo(screen.WinLight, BadgeRow, 1300, Theme.Style.Colour.HoneyLight, core: 200).Rect.Wide((rect, _) =>
            rect.Top(WideDuels.LeagueX, WideRoom.Behind(WideDuels.LeagueY)));
        screen.Title = Texts.Centred(content, "", Lettering.Scene(Theme.Style.Type.Size.Hero + 14), 0, 260, 1080)
            .Wide((rect, frame) => WideDuels.InColumn(rect, frame, WideTitle));
        screen.League = LeagueBadge.Make(content, BadgeRow, 1044);
        screen.Upgrade = MakeUpgrade(background, content);
        screen.Card = LeagueCard.Make(content, 1176);
        var buttons = Node.Filling("Buttons", content);
        BattleModeTicketDisplay.Make(buttons, 1762);
        var play = Buttons.Primary(buttons, "Play", 0, 1972, 780, 184, icon: "play")
            .Wide((rect, frame) => WideDuels.AtEnd(rect, frame, WideDuels.ActionRow, WideDuels.PlayHeight));
        play.IsDefault = true;
        play.DoOnClick += screen.OnPlayBtnClicked;
        var home = Buttons.Second(buttons, "Home", 0, 2194, 540)
            .Wide((rect, frame) => WideDuels.AtEnd(rect, frame, WideHome, WideHomeHeight));
        home.IsWayOut = true;
        home.DoOnClick += screen.OnHomeBtnClicked;
        // The group sits on the node that holds the tickets, Play and Home, so one switch governs
        // all three.
        screen.ButtonsGroup = buttons.Add<CanvasGroup>(group => group.ShowsDisabled = false);
    });

    private static LeagueUpgrade MakeUpgrade(Node background, Node content)
    {
        // The flash starts fully transparent and takes no touches; otherwise this sheet over the
        // whole screen would block what lies under it.
        var flash = Cards.Dim(background, 1);
        (flash.Colour, flash.Alpha, flash.RaycastTarget) = (SKColors.White, 0, false);
        var node = new Node("Upgrade", content);
        // A node without size at the badge's middle, from which the stars fly out.
        node.Rect.Top(0, BadgeRow, 0, 0).Wide((rect, _) => rect.Below(WideDuels.LeagueX, WideDuels.LeagueY, 0, 0));
        var stars = node.Add<ParticleEmitter>(emitter =>
        {
            emitter.Sprite = Theme.Art("star");
            // All 24 stars leave within 0.1 seconds, in all directions, then fall under gravity
            // for the rest of their life.
            emitter.Burst = 24;
            emitter.Duration = 0.1f;
            emitter.Life = new ValueRange(0.7f, 1.1f);
            emitter.Speed = new ValueRange(500, 1000);
            emitter.Spread = 360;
            emitter.Gravity = 500;
            emitter.Size = new ValueRange(36, 70);
            emitter.Spin = new ValueRange(-180, 180);
        });
        return node.Add(new LeagueUpgrade { Flash = flash, Stars = stars });
    }
}
