namespace Tolvane.House;

/// <summary>Takes messages in turn. For players who want it so, every second one is about something new to them.</summary>
internal sealed class MessageRound
{
    private int _turn = Random.Shared.Next(100);
    private int _newsTurn;
    private bool _wasNews;

    public HouseMessage? Next(IReadOnlyList<HouseMessage> messages, bool isPersonal)
    {
        var open = messages.Where(message => message.IsOpen()).ToList();
        var news = isPersonal ? open.Where(message => message.IsNews()).ToList() : [];
        var others = open.Except(news).ToList();
        _wasNews = news.Count > 0 && (!_wasNews || others.Count == 0);
        if (_wasNews)
            return news[_newsTurn++ % news.Count];
        return others.Count == 0 ? null : others[_turn++ % others.Count];
    }
}
