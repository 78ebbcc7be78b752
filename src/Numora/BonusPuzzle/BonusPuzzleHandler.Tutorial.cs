/*
 * Lets a tap on the hand stand for the right answer. RegisterWithFtueHandClick arms it for one
 * tap, which reports a right answer and then asks for the board to restart.
 */
namespace Numora.BonusPuzzle;

/// <summary>The explained equation is answered by a tap on the hand that points to it.</summary>
internal sealed partial class BonusPuzzleHandler
{
    public void RegisterWithFtueHandClick()
    {
        // Called twice, it still leaves one registration.
        _signalBus.Unregister<OnBonusPuzzleFtueHandClick>(OnBonusPuzzleFTUEHandClick);
        _signalBus.Register<OnBonusPuzzleFtueHandClick>(OnBonusPuzzleFTUEHandClick);
    }

    private void OnBonusPuzzleFTUEHandClick(OnBonusPuzzleFtueHandClick signal)
    {
        // Further taps do nothing until it is registered again.
        _signalBus.Unregister<OnBonusPuzzleFtueHandClick>(OnBonusPuzzleFTUEHandClick);
        BonusPuzzleTrack.Dialog("", "", BonusPuzzleTrack.Tutorial, BonusPuzzleTrack.Click);
        _signalBus.Fire(new BonusPuzzleOptionClickedSignal(IsCorrectOptionClicked: true));
        _signalBus.Fire(default(BonusPuzzleRestartGameboardScreen));
    }
}
