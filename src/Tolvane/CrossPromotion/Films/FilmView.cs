using Engine.Drawing;
using Engine.Hosting;
using Engine.Scene;
using Engine.Timing;
using SkiaSharp;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Downloads;

namespace Tolvane.CrossPromotion.Films;

/// <summary>
/// Plays one short film without sound, an animated picture that is downloaded first, in a picture of the screen that
/// wants to show it. It stands still while nobody does.
/// </summary>
public sealed class FilmView : Component
{
    private AnimatedPicture? _film;
    private SKImage? _picture;
    private RawImage? _screen;
    private float _secondsLeft;
    private DownloadableObject? _request;

    /// <summary>0 to 1.</summary>
    public float Progress => _film != null && _picture != null ? _film.Progress : 0;

    /// <summary>Told when the film cannot be had, and when it breaks off.</summary>
    public Action? Failed { get; set; }

    /// <param name="file">Where it is kept.</param>
    /// <param name="address">Where it is fetched from.</param>
    public void Load(string file, string address)
    {
        Drop();
        var downloads = DependencyProvider.Get<DownloadManager>();
        DownloadableObject? request = null;
        request = new DownloadableObject(
            file, address, _ => Open(downloads, request!).FireAndForgetSafeAsync(Dudodu.Instance), _ => Fail(request!), useEtag: true);
        _request = request;
        downloads.DownloadObject(request);
    }

    /// <summary>Plays from the beginning, there and nowhere else.</summary>
    public void ShowOn(RawImage screen)
    {
        Hide();
        _screen = screen;
        _film?.Rewind();
        _secondsLeft = 0;
    }

    public void Hide()
    {
        Clear();
        _screen = null;
    }

    protected override void OnUpdate()
    {
        if (_film == null || !_screen.Alive())
            return;

        _secondsLeft -= GameHost.Require().Clock.UnscaledDelta;
        if (_secondsLeft <= 0)
            ShowNext(_film, _screen);
    }

    protected override void OnDestroyed() => Drop();

    private async Task Open(DownloadManager downloads, DownloadableObject request)
    {
        try
        {
            var film = await Workers.Run(() => AnimatedPicture.Read(downloads.GetDownloadedBytes(request.SavedFileName) ?? []));
            if (!this.Alive() || request != _request)
                film.Dispose();
            else
                _film = film;
        }
        catch (Exception exception) when (exception is InvalidDataException or IOException)
        {
            Fail(request);
        }
    }

    private void ShowNext(AnimatedPicture film, RawImage screen)
    {
        try
        {
            var former = _picture;
            screen.Texture = _picture = film.Next();
            former?.Dispose();
            _secondsLeft = Math.Max(0, _secondsLeft + film.Seconds);
        }
        catch (InvalidDataException)
        {
            Drop();
            Failed?.Invoke();
        }
    }

    /// <summary>What became of a film that nobody wants any more is no matter.</summary>
    private void Fail(DownloadableObject request)
    {
        if (this.Alive() && request == _request)
            Failed?.Invoke();
    }

    private void Clear()
    {
        if (_screen.Alive())
            _screen.Texture = null;
    }

    private void Drop()
    {
        Clear();
        _film?.Dispose();
        _picture?.Dispose();
        (_film, _picture) = (null, null);
    }
}
