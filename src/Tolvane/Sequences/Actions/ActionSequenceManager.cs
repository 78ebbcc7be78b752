using Engine.Scene;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Tolvane.Sequences.Actions;

/// <summary>
/// Plays authored sequences by name: one main sequence and beside it one sub-sequence, which one of its steps has asked
/// for. Requests that come meanwhile wait. It lives on the game's first scene and can be found from there on.
/// </summary>
public sealed partial class ActionSequenceManager : Component, IDisposable
{
    private readonly ActionSequencesFileHandler _fileHandler = new();

    /// <summary>A main sequence was ended because a step could not do its work.</summary>
    public event Action<string>? SequenceFailed;

    /// <summary>A sub-sequence cannot begin: nobody need wait for it.</summary>
    public event Action<string>? SubSequenceRefused;

    public GameActionExecutor? GameActionsExecutor { get; init; }

    /// <summary>What the texts of sequences may ask for.</summary>
    public AuthoredNames Names { get; init; } = new();

    /// <summary>The screen that the steps work on.</summary>
    public ZumScreen? CurrentlyActiveScreen { get; set; }

    /// <summary>The step that began last.</summary>
    public GameAction? CurrentlyActiveGameAction { get; internal set; }

    /// <summary>Main sequences are refused.</summary>
    public bool DisableSequence { get; set; }

    /// <summary>Steps that can be skipped are left out.</summary>
    public bool GlobalSkipActionsFlag { get; set; }

    public bool IsPlaying => _seqComp != null;

    private ActionSequencesDataObject Statuses => _fileHandler.DataModifier;

    /// <summary>Reads how far the sequences have come. Nothing should begin before.</summary>
    public async Task Initialize()
    {
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        foreach (var asset in (GameActionsExecutor?.SeqList ?? []).Where(asset => !asset.ShouldSaveStatus))
            Statuses[asset.SequenceName] = ActionExecutionStatus.NONE;
    }

    /// <summary>Nothing to do: it ends with its scene.</summary>
    public void Dispose()
    {
    }

    /// <summary>Begins a main sequence, or lets it wait for the one that plays. One that has ended for good is left out.</summary>
    public void ExecuteSequence(string seqName, SequenceTrackData trackData)
    {
        if (DisableSequence || Statuses[seqName] == ActionExecutionStatus.COMPLETE)
            return;

        if (_seqComp != null)
        {
            _seqQueue.Enqueue(new Request(seqName, trackData));
            return;
        }

        if (MakeRunner(seqName, trackData, isSub: false) is not { } runner)
            return;

        _seqComp = runner;
        if (runner.CheckIfRequirementMet())
            Begin(runner);
        else
            Discard(ref _seqComp);
    }

    /// <summary>As <see cref="ExecuteSequence"/>, beside the main sequence; neither its requirement nor its end for good counts.</summary>
    public void ExecuteSubSequence(string seqName, SequenceTrackData trackData)
    {
        if (_subSeqComp != null)
        {
            _subSeqQueue.Enqueue(new Request(seqName, trackData));
            return;
        }

        if (MakeRunner(seqName, trackData, isSub: true) is not { } runner)
        {
            SubSequenceRefused?.Invoke(seqName);
            BeginNext(_subSeqQueue, ExecuteSubSequence);
            return;
        }

        _subSeqComp = runner;
        Begin(runner);
    }

    /// <summary>Ends the main sequence with all that it has shown, and the sub-sequences. The next one that waits begins.</summary>
    public void KillCurrentSequence()
    {
        if (_seqComp == null)
            return;

        Kill(ref _seqComp);
        if (_subSeqComp != null)
        {
            Kill(ref _subSeqComp);
            _subSeqQueue.Clear();
        }

        BeginNext(_seqQueue, ExecuteSequence);
        GlobalSkipActionsFlag = false;
    }

    public void KillCurrentSubSequence()
    {
        if (_subSeqComp == null)
            return;

        Kill(ref _subSeqComp);
        BeginNext(_subSeqQueue, ExecuteSubSequence);
    }

    public void KillAllSequences()
    {
        _seqQueue.Clear();
        _subSeqQueue.Clear();
        foreach (var name in Statuses.Keys.ToList())
            Statuses[name] = ActionExecutionStatus.KILLED;
        Kill(ref _seqComp);
        Kill(ref _subSeqComp);
        GlobalSkipActionsFlag = false;
    }

    public ActionExecutionStatus GetSequenceStatus(string sequenceName) =>
        Statuses.ContainsKey(sequenceName) ? Statuses[sequenceName] : ActionExecutionStatus.NONE;

    public bool IsSequenceCompleted(string sequence) => Statuses[sequence] == ActionExecutionStatus.COMPLETE;

    /// <summary>By its stored status, which turns to "not started" with each save: see <see cref="IsPlaying"/>.</summary>
    public bool IsSequenceInPlay(string sequence) => Statuses[sequence] == ActionExecutionStatus.IN_PLAY;

    public bool IsAnySequenceInPlay() => Statuses.Any(entry => entry.Value == ActionExecutionStatus.IN_PLAY);

    /// <summary>Of several with that name the last one.</summary>
    public GameActionSequenceAsset? GetGameActionAsset(string name) =>
        GameActionsExecutor?.SeqList.LastOrDefault(asset => asset.SequenceName == name);

    protected override void OnCreated()
    {
        DependencyProvider.BindInstance(this);
        GameActionEvents.OnSkipSkippableActionsInCurrentSequence += SkipSkippableActionsInCurrentSequence;
        if (GameActionsExecutor == null)
            Dudodu.LogError(NoExecutor);
    }

    protected override void OnDestroyed()
    {
        DependencyProvider.UnBindInstance(this);
        GameActionEvents.Clear();
        _fileHandler.Dispose();
    }

    private void SkipSkippableActionsInCurrentSequence() => GlobalSkipActionsFlag |= _seqComp != null || _subSeqComp != null;
}
