namespace Numora.Jigsaw;

/// <summary>A screen on which pictures are put together.</summary>
internal interface IJigsawScreen
{
    void SendTracking(string f, string g = "");
}
