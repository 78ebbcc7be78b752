/*
 * Runs a level screen of another kind on the shared base, with its own layout, progress and
 * rewards, to check that a level ends once, either lost or solved. The constructor registers the
 * screen's template and opens it. Race writes each ending into a list shared with the test, so a
 * double ending shows as a second entry.
 */
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Play.Screens;
using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Tests.Play;

/// <summary>A level screen with places, buttons and an end of its own.</summary>
public sealed class OtherKindOfPlayTests : LevelRun
{
    private static ITemplate Template => ScreenTemplate.Of<Race>((screen, background, content) =>
        GameplayLayout.Build(screen, content, () => { }, new LevelPlan
        {
            BoardTop = 470,
            BoardBottom = 2016,
            ControlsMiddle = 2190,
            Buttons = [LevelButton.Undo, LevelButton.Reset],
        }));

    private readonly List<string> _ends = [];
    private readonly Race _screen;

    public OtherKindOfPlayTests()
    {
        var entry = ScreenManagerAssetEntry.Register(Game.Host.Content, Template);
        // The screen manager finds templates by screen type in this dictionary, so the entry must
        // be there before the screen is opened.
        var known = DependencyProvider.Get<AssetProvider>().LoadConfigAssetAsync<ScreenManagerAsset>()!.ScreenManagerDictionary;
        ((Dictionary<Type, string>)known)[typeof(Race)] = entry.Template;
        Game.Finish(ScreenManager.OpenScreenAsync<Race>(new RaceData()));
        AwaitBoard();
        _screen = (Race)Screen;
        _screen.Ends = _ends;
    }

    [Fact]
    public void A_level_can_end_unsolved()
    {
        Place(2);
        Game.Tap("Controls/hint");
        Game.Advance(0.1);
        Assert.True(_screen.Lose());
        // The second call is refused because the level has already ended, so "lost" is written
        // once.
        Assert.False(_screen.Lose());
        foreach (var cell in Board.GridController.InputCells.Where(cell => cell.CellState != EquationState.Correct))
        {
            // The remaining cells are filled straight in the model, since the lost board takes no
            // touches. Each is reported as a player's move, so the board becomes complete after
            // the loss and must still not count as solved.
            cell.SetValue(new Numora.Play.Hints.Solution(Board.Level)[cell]!);
            cell.OnCellUpdated(new ActionMetaData(ActionSource.UserInput, ActionType.MoveFromRackToEmptyCell));
        }

        Game.Advance(3);
        Assert.True(_screen is { IsLevelCompleted: true, TouchAvoider.ActiveSelf: true });
        Assert.Equal(["lost"], _ends);
    }

    [Fact]
    public void A_solved_board_cannot_be_lost_any_more()
    {
        // Tries to lose on each change of a cell, which includes the moment when the board is
        // complete but its end may still be under way.
        DependencyProvider.Get<SignalBus>().Register<CellStateChangedSignal>(_ => _screen.Lose(onlyWhenSolved: true));
        Place();
        Game.Advance(1);
        Assert.Equal(["solved"], _ends);
    }

    private sealed class RaceData() : BaseGameplayScreenData(0, isRestart: false);

    private sealed class Race : BaseGameplayScreen
    {
        public List<string> Ends { get; set; } = [];

        public override KindOfPlay Kind { get; } = new((LevelType)99);

        protected override LevelProgressData LevelProgress => DependencyProvider.Get<LevelProgressManager>().LevelDataObject.BattleModeLevelProgress;

        protected override string CatalogueName => GameConstants.RELAX_CATALOGUE;

        protected override bool StartsAfresh => true;

        public bool Lose(bool onlyWhenSolved = false)
        {
            // The order matters: TryEndUnsolved ends the level when it succeeds, so an unsolved
            // board must be turned away before it is called.
            if ((onlyWhenSolved && !Board!.Verifier.IsLevelComplete()) || !TryEndUnsolved())
                return false;

            Ends.Add("lost");
            return true;
        }

        protected override void InitializeGameplaySpecificTask(PuzzleLevelData level, bool isNewLvl)
        {
        }

        protected override void OnLevelLoadCompleted(BoardInPlay board)
        {
        }

        protected override void ClearStage()
        {
        }

        protected override Func<Task> Pay(LevelCompleteSignal signal)
        {
            // Written when the reward is prepared, not when the returned task is run, so it counts
            // how often the level was taken as solved.
            Ends.Add("solved");
            return () => Task.CompletedTask;
        }
    }
}
