/*
 * Checks when the hint button pulses to draw the eye. Players past the beginners' levels see it
 * after idling, beginners after laying wrong tiles that the board has not marked. The tests move
 * game time and tiles, then read the animation's state and the tracking rows.
 */
using Numora.Board;
using Numora.Economy;

namespace Numora.Tests.Play;

/// <summary>When the helpers draw the eye. The shipped settings wait 20 seconds and pulse for 10.</summary>
public sealed class PromptTests : LevelRun
{
    /// <summary>
    /// An index of 14 still counts as a beginner's, 15 no longer does.
    /// </summary>
    private const int BeginnersLevels = 14;

    private static bool Pulses => Screen.HintPowerUp.PulsateAnim.Enabled;

    [Fact]
    public void Idle_players_see_it_after_a_while_at_most_three_times()
    {
        Player.SetLevelIndex(BeginnersLevels + 1, LevelMode.Relax);
        Open(LevelMode.Relax, 16);
        Game.Advance(18);
        Assert.False(Pulses);
        for (var prompt = 0; prompt < 3; prompt++)
        {
            // Each round waits about 20 seconds and pulses for about 10: still on after 9, off
            // within 2 more.
            Game.AdvanceUntil(() => Pulses, 21);
            Game.Advance(9);
            Assert.True(Pulses);
            Game.AdvanceUntil(() => !Pulses, 2);
        }

        // Twice the usual wait brings no fourth prompt.
        Game.Advance(40);
        Assert.False(Pulses);
        Assert.Equal(3, CountRows("powerup_pulsate_HintPu view"));
        Assert.Equal(3, CountRows("powerup_pulsate_HintPu dismiss"));
    }

    [Fact]
    public void A_good_move_begins_the_wait_anew()
    {
        Player.SetLevelIndex(BeginnersLevels + 1, LevelMode.Relax);
        Open(LevelMode.Relax, 16);
        Game.Advance(15);
        Place(1);
        // 30 seconds have passed in all, but only 15 since the good move, so the button is still
        // quiet.
        Game.Advance(15);
        Assert.False(Pulses);
        Game.AdvanceUntil(() => Pulses, 6);
        Place(1);
        Assert.False(Pulses);
    }

    [Fact]
    public void Beginners_see_it_once_when_wrong_tiles_lie_unnoticed()
    {
        Player.SetLevelIndex(BeginnersLevels, LevelMode.Relax);
        Open(LevelMode.Relax, 53);
        // Idling for 40 seconds does not prompt a beginner.
        Game.Advance(40);
        Assert.False(Pulses);

        // Two unnoticed wrong tiles start the pulse, and undoing them stops it. Laying two more
        // brings no second prompt.
        while (Screen.HintLogic.WronglyPlacedCellsWithCorrectOrInvalidStateCount() < 2)
            Misplace(unnoticed: true);
        Assert.True(Pulses);
        Game.Tap("Controls/undo");
        Game.Advance(1);
        Game.Tap("Controls/undo");
        Game.Advance(1);
        Assert.False(Pulses);
        Misplace(unnoticed: true);
        Misplace(unnoticed: true);
        Assert.False(Pulses);
    }

    [Fact]
    public void A_hint_taken_from_a_pulsing_button_is_told_of()
    {
        Player.SetLevelIndex(BeginnersLevels + 1, LevelMode.Relax);
        Own(NumoraInventory.HintPowerUp, 1);
        Open(LevelMode.Relax, 16);
        Game.AdvanceUntil(() => Pulses, 25);
        Game.Tap("Controls/hint");
        Assert.Equal(1, CountRows("powerup_pulsate click_HintPu"));
    }

    /// <summary>
    /// Matches the end of a row, so whatever is written before the event does not matter.
    /// </summary>
    private int CountRows(string row) => Tracks.Rows.Count(text => text.EndsWith(row, StringComparison.Ordinal));
}
