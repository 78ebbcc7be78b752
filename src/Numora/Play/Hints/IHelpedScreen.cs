using Numora.Board;
using Numora.Screens.TopBars;

namespace Numora.Play.Hints;

/// <summary>What helpers beside a board must know of its level screen.</summary>
internal interface IHelpedScreen : IBoardScreen
{
    HintLogic HintLogic { get; }

    PickHintLogic PickHintLogic { get; }

    GamePlayTopHud GamePlayTopHud { get; }

    /// <summary>Tiles in the rack now and at the start, for telemetry.</summary>
    string TrackGProgress { get; }

    /// <summary>A cell was chosen for the pick hint, or the choice given up.</summary>
    void OnPickHintEnded();
}
