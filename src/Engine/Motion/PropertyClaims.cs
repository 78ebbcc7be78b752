/*
 * Lists which movement writes which properties of which object; a new claim evicts the overlapping
 * claims of other movements and tells each through Lose.
 */
namespace Engine.Motion;

/// <summary>Who writes what at present.</summary>
internal sealed class PropertyClaims
{
    private readonly List<(object Target, MovedProperties What, Movement By)> _claims = [];

    public void Take(object target, MovedProperties what, Movement by)
    {
        for (var i = _claims.Count - 1; i >= 0; i--)
        {
            var (other, overlap, loser) = _claims[i];
            if (other != target || (overlap & what) == 0 || loser == by)
                continue;

            // Removed before Lose is called, because an endless loser stops there and comes back
            // through Drop into this same list.
            _claims.RemoveAt(i);
            loser.Lose();
        }

        _claims.Add((target, what, by));
    }

    public void Drop(Movement by)
    {
        for (var i = _claims.Count - 1; i >= 0; i--)
            if (_claims[i].By == by)
                _claims.RemoveAt(i);
    }

    public void Clear() => _claims.Clear();
}
