/*
 * Builds the screen of a relax or expert level on top of the common gameplay layout. The template
 * first makes the backdrop and the header, then the stars and the difficulty chip, and hands these
 * to the GameplayUIManager. The coin offer, the jigsaw bar and the words before and after the
 * level follow. Order matters twice: later parts take nodes made earlier, and the calls that move
 * a node first or last settle what covers what.
 */
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Board;
using Numora.Chapters;
using Numora.Grants.Flights;
using Numora.Jigsaw.Levels;
using Numora.Look.Widgets;
using Numora.Play.Bubbles;
using Numora.Play.CoinOffer;
using Numora.Play.Screens;
using Numora.Play.Words;
using Tolvane.Screens;

namespace Numora.Play.Series;

/// <summary>A relax or expert level: its difficulty and its stars above the board, words before and after it.</summary>
internal static class SeriesLayout
{
    private const float StarsWidth = 190;
    private const float StarSize = 68;
    private const float ChipHeight = 76;

    /// <summary>Between the two chips of every level.</summary>
    private const float JigsawLeft = -218;

    public static ITemplate Template => ScreenTemplate.Of<ModeGameplayScreen>((screen, background, content) =>
    {
        screen.Landscape = Backdrop.Make(background, ChaptersProgressManager.ShownIndex, soft: true);
        var header = GameplayLayout.Build(screen, content, screen.OnBackButtonClick);
        screen.GamePlayReferencesProvider.W2EBubble = BubbleLayout.Template;
        var info = Node.Filling("LevelInfo", header);
        var stars = MakeStars(content);
        // Second row at the side margin in a tall window; the rule below replaces that place in a
        // wide one.
        var difficulty = DifficultyChip.Make(info, GameplayLayout.SideMargin, GameplayLayout.SecondRow).Wide((rect, frame) =>
        {
            rect.AnchorMin = rect.AnchorMax = new(0.5f, 0.5f);
            // Counted from the middle of the frame because of the anchors above, so x lies one
            // column's width in from the right edge.
            rect.AnchoredPosition = new(frame / 2 - WideLevel.Column, WideRoom.Up(WideLevel.SecondRow));
        });
        screen.UiManager = header.Add(new GameplayUIManager
        {
            LevelInfo = info,
            GamePlayTopHud = screen.GamePlayTopHud,
            Difficulty = difficulty,
            LbStarsCount = stars,
        });
        CoinOfferLayout.Place(screen);
        screen.JigsawReferenceProvider = JigsawBarLayout.Make(
            content, JigsawLeft, GameplayLayout.SecondRow, () => screen.Press(() => screen.OnJigsawProgressBarClick(isForcedFlow: false)));
        // Below the board, and so below what darkens everything else while a cell is chosen.
        screen.JigsawReferenceProvider.Node.SetFirst();
        screen.IntroToaster = WordLayouts.Intro(header);
        // The star count sits on the text's node, so its parent is the whole chip. That is what
        // fades while the word shows, not just the number.
        screen.OutroTextView = WordLayouts.Outro(content, stars.Node.Parent!, screen.GamePlayReferencesProvider.RackRectNode);
        // Has to stay at the end: a sibling added later would come after it.
        screen.TouchAvoider.SetLast();
    });

    /// <summary>Stays when the rest of the header goes: the stars of the level fly from here.</summary>
    private static LeaderboardStarsCount MakeStars(Node content)
    {
        // Placed by its middle, so half its width is taken off to leave exactly the side margin at
        // the right edge.
        var chip = Surfaces.Part(
            content, Parts.Chip, GameplayLayout.FrameWidth / 2 - GameplayLayout.SideMargin - StarsWidth / 2, GameplayLayout.SecondRow, StarsWidth, ChipHeight)
            .Wide((rect, frame) => rect.Below((frame - StarsWidth) / 2, WideLevel.SecondRow, StarsWidth, ChipHeight)).Node;
        chip.Name = "Stars";
        chip.SetFirst();
        // The middle comes to 34 + 9 - 95 = -52, which leaves 9 units between the star and the
        // chip's left edge.
        Surfaces.Art(chip, "star", StarSize / 2 + 9 - StarsWidth / 2, ChipHeight / 2, StarSize);
        var count = Texts.Centred(chip, "", Lettering.Count(42), 30, ChipHeight / 2, 100).Raw();
        return count.Node.Add(new LeaderboardStarsCount
        {
            FeedbackPlayer = count.Node.Add<FeedbackPlayer>().With(new CountStep { Duration = 0.3f }),
        });
    }
}
