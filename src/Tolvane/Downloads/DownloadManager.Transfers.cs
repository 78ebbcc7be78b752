/*
 * Carries one request from the waiting list through its HTTP transfer to the saved file, the
 * callbacks and the record. Download is the frame: it tells a failure, frees the place in
 * _concurrentDownloadList and lets the next request start. TryDownload decides by the response:
 * 304 keeps the present file, a success is written and recorded, and anything else fails. Later
 * requests for the same address join the running one, so its callbacks may serve several callers.
 */
using Engine.Drawing;
using Engine.Hosting;
using Engine.Timing;
using SkiaSharp;
using Tolvane.Common;
using Tolvane.Data;
using Tolvane.Network;

namespace Tolvane.Downloads;

/// <summary>One transfer, from the first byte to the record.</summary>
public sealed partial class DownloadManager
{
    private const int LongestSilenceInSeconds = 60;
    private const long NotModified = 304;

    private async Task Download(DownloadableObject request)
    {
        try
        {
            if (!await TryDownload(request))
                request.OnDownloadFailed?.Invoke(request);
        }
        finally
        {
            // In a finally, so that a callback that throws cannot hold its place for good; later
            // requests for the address would then join a transfer that is over. The removal comes
            // first because TryDownloadingObjects counts the places in use.
            _concurrentDownloadList.Remove(request.UrlHash);
            TryDownloadingObjects();
        }
    }

    private async Task<bool> TryDownload(DownloadableObject request)
    {
        try
        {
            // A file name that SafePath rejects ends the attempt here, before anything is sent.
            var path = SafePath.Combine(_downloadFolder, request.SavedFileName);
            var transfer = await Transfer(request, knownFile: File.Exists(path));
            // A 304 response has no body, so it has to leave before the file would be written from
            // its data.
            if (transfer.ResponseCode == NotModified)
                return CompleteUnchanged(request);
            if (!WebRequestUtils.IsSuccess(transfer))
                return ReportFailure(request, transfer.Error);

            // Set before the request is recorded, as the next transfer takes the stored tag for
            // If-None-Match.
            if (request.UseEtag)
                request.Etag = transfer.GetResponseHeader("ETag");
            // Decoding and writing run on a worker to spare the main thread. Both are awaited, so
            // the callbacks and the record come only once the file is on disk.
            await Workers.Run(() => SafeFile.WriteAllBytes(path, Prepare(request, transfer.Data)));
            Dudodu.Log($"File successfully downloaded to: {path}");
            request.OnDownloadComplete?.Invoke(request);
            _fileHandler.AddDownloadableObject(request);
            return true;
        }
        catch (Exception exception)
        {
            // Exceptions from the transfer, the decoding or the disk all become false here, which
            // makes Download call the failure callbacks.
            Dudodu.LogError($"Error saving file: {exception.Message}");
            return false;
        }
    }

    /// <param name="request">What to fetch.</param>
    /// <param name="knownFile">Only who still has the file may be told that it has not changed.</param>
    private async Task<WebRequest> Transfer(DownloadableObject request, bool knownFile)
    {
        var transfer = new WebRequest(new Uri(request.Url), WebRequestUtils.GetHttpMethodAsString(HTTPMethodType.GET))
        {
            TimeOutSeconds = LongestSilenceInSeconds,
            TimeOutCountsSilence = true,
        };
        if (request.UseEtag && knownFile && _fileHandler.GetStoredEtag(request.UrlHash) is { Length: > 0 } etag)
            transfer.SetRequestHeader("If-None-Match", etag);
        await transfer.SendAsync();
        return transfer;
    }

    private static bool CompleteUnchanged(DownloadableObject request)
    {
        Dudodu.Log($"ETag matched (304 Not Modified), using cached file: {request.SavedFileName}");
        request.OnDownloadComplete?.Invoke(request);
        return true;
    }

    private static bool ReportFailure(DownloadableObject request, string error)
    {
        if (request is DownloadableTexture)
            Dudodu.LogError($"Failed to download file: {error} {request.Url}");
        else
            Dudodu.Log($"Failed to download file: {error}");
        return false;
    }

    /// <summary>What goes into the file. Runs on a worker.</summary>
    private static byte[] Prepare(DownloadableObject request, byte[] received)
    {
        if (request is not DownloadableTexture texture)
            return received;
        using var data = SKData.CreateCopy(received);
        using var head = Picture.Open(data);
        // Skia gives null for bytes it cannot decode. Throwing here, before WriteAllBytes gets its
        // data, leaves an earlier file untouched.
        using var image = SKImage.FromEncodedData(data) ?? throw new InvalidDataException("This is no picture");
        using var png = image.Encode(SKEncodedImageFormat.Png, quality: 100);
        var bytes = png.ToArray();
        // The sprite is made from the same PNG bytes that go into the file, whatever format
        // arrived, so GetDownloadedTexture later reads the same picture.
        texture.Texture = Sprite.FromBytes(bytes, request.SavedFileName);
        return bytes;
    }
}
