namespace Tolvane.House;

/// <summary>Takes messages in turn. For players who want it so, those about something new to them come first.</summary>
internal sealed class MessageRound
{
    private int _turn = Random.Shared.Next(100);

    public HouseMessage? Next(IReadOnlyList<HouseMessage> messages, bool isPersonal)
    {
        var open = messages.Where(message => message.IsOpen()).ToList();
        if (isPersonal && open.Where(message => message.IsNews()).ToList() is { Count: > 0 } news)
            open = news;
        return open.Count == 0 ? null : open[_turn++ % open.Count];
    }
}
