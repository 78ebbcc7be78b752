using System.Globalization;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Look;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Network;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Popups;

/// <summary>Asks how the player likes the game. Who gives all stars is led to the game's page in the store.</summary>
internal sealed class RateUsPopup : QuorrelPopup
{
    private const int AllStars = 5;
    private const float StarDelay = 0.05f;

    private int _rating;

    /// <summary>The bright stars, from left to right, over the empty ones.</summary>
    public List<Node> FilledStars { get; } = [];

    private static string Views => DependencyProvider.Get<ScreenManager>().GetLifetimeScreenSeenCount(typeof(RateUsPopup))
        .ToString(CultureInfo.InvariantCulture);

    public override void Initialize(ZumScreenData? data)
    {
        FilledStars.ForEach(star => star.SetActive(false));
        Report(GameTrackingConstants.TRACK_RATE_US, TrackingConstants.TRACK_VIEW, s: Views);
    }

    /// <summary>Fills all stars up to this one.</summary>
    public void OnStarClick(Node star)
    {
        var former = _rating;
        _rating = FilledStars.IndexOf(star) + 1;
        for (var i = 0; i < FilledStars.Count; i++)
        {
            FilledStars[i].SetActive(i < _rating);
            if (i >= former && i < _rating)
                Spring(FilledStars[i], (i - former) * StarDelay);
        }
    }

    public void SubmitBtnClick()
    {
        Report(GameTrackingConstants.TRACK_RATE_US, $"{_rating}", s: Views);
        if (_rating <= 0)
            return;

        DependencyProvider.Get<PlayerProgressManager>().SetRatingGiven(true);
        if (_rating == AllStars)
            OpenStorePage();
        Close();
    }

    public void OnCloseBtnClick()
    {
        Report(GameTrackingConstants.TRACK_RATE_US, TrackingConstants.TRACK_CLOSE, s: Views);
        Close();
    }

    private static void Spring(Node star, float delay)
    {
        star.Rect.Scale = 0;
        Tween.Scale(star.Rect, 1, Theme.Style.Motion.PopupIn, Theme.Style.Motion.Ease.Spring, delay);
    }

    /// <summary>A desktop has no review of its own; the store's page is where one is written.</summary>
    private static void OpenStorePage()
    {
        Report(GameTrackingConstants.TRACK_RATE_US, GameTrackingConstants.TRACK_SUBMIT, $"{AllStars}", Views);
        if (GameHost.Require().Desktop.OpenAddress(ServiceSettings.Current.StorePage))
            Report(GameTrackingConstants.TRACK_NATIVE_RATE_US, TrackingConstants.TRACK_VIEW);
        else
            Dudodu.LogException("The store's page could not be opened");
    }

    private static void Report(string o, string f, string g = "", string s = "") =>
        DialogTrack.Add(GameTrackingConstants.TRACK_AUTO_TRIGGERED, o, f, g, s);
}
