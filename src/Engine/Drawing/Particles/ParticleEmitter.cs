using System.Numerics;
using Engine.Running;
using Engine.Timing;
using SkiaSharp;

namespace Engine.Drawing.Particles;

/// <summary>
/// Sends out small pictures that fly, turn and fade. Lengths are canvas units, directions run counter-clockwise from the
/// right, y up. It draws and costs nothing while none is alive.
/// </summary>
public sealed partial class ParticleEmitter : Graphic
{
    private readonly List<Particle> _particles = [];
    private Random _random = new(1);
    private float _due;

    public ParticleEmitter() => RaycastTarget = false;

    /// <summary>Chance is the same each time. Two emitters on show together need different ones, or they look like twins.</summary>
    public int Seed
    {
        set => _random = new Random(value);
    }

    /// <summary>Null draws discs.</summary>
    public Sprite? Sprite { get; set; }

    public bool PlayOnEnable { get; set; }

    /// <summary>Goes on until stopped; otherwise emits for <see cref="Duration"/>.</summary>
    public bool Loop { get; set; }

    /// <summary>Seconds of one run.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Sent out at once by <see cref="Play"/>.</summary>
    public int Burst { get; set; }

    /// <summary>Sent out each second while playing.</summary>
    public ValueRange Rate { get; set; }

    public int MostParticles { get; set; } = 200;

    /// <summary>Seconds.</summary>
    public ValueRange Life { get; set; } = 1;

    public ValueRange Speed { get; set; } = 100;

    public ValueRange Size { get; set; } = 16;

    /// <summary>Degrees a second.</summary>
    public ValueRange Spin { get; set; }

    /// <summary>Middle of the directions in degrees; 90 is up.</summary>
    public float Direction { get; set; } = 90;

    /// <summary>Width of the cone in degrees; 360 sends them all round.</summary>
    public float Spread { get; set; } = 360;

    /// <summary>Downward acceleration.</summary>
    public float Gravity { get; set; }

    /// <summary>Middle of the area in which particles begin, from the pivot.</summary>
    public Vector2 ShapePosition { get; set; }

    /// <summary>Size of that area; zero is a point.</summary>
    public Vector2 ShapeSize { get; set; }

    /// <summary>One is drawn for each particle; empty takes the emitter's own colour.</summary>
    public IReadOnlyList<SKColor> Colours { get; set; } = [];

    /// <summary>Factors over the share of the life that has passed; null keeps the size, and fades in and out.</summary>
    public Func<float, float>? SizeOverLife { get; set; }

    public Func<float, float>? AlphaOverLife { get; set; }

    /// <summary>Living particles move with the node, instead of staying on the stage.</summary>
    public bool LocalSpace { get; set; } = true;

    /// <summary>Seconds since the run began.</summary>
    public float Time { get; private set; }

    public int Count => _particles.Count;

    public bool IsEmitting { get; private set; }

    /// <summary>Still emits, or some are alive.</summary>
    public bool IsPlaying => IsEmitting || _particles.Count > 0;

    /// <summary>Begins a new run; those alive fly on.</summary>
    public void Play()
    {
        IsEmitting = true;
        Time = 0;
        _due = 0;
        Emit(Burst);
        Redraw();
    }

    /// <summary>Sends out no more; those alive fly on.</summary>
    public void Stop() => IsEmitting = false;

    /// <summary>Stops and removes those alive.</summary>
    public void Clear()
    {
        Stop();
        if (_particles.Count == 0)
            return;

        _particles.Clear();
        Redraw();
    }

    protected override void OnEnabled()
    {
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisabled() => Clear();

    protected internal override void OnUpdate()
    {
        if (!IsPlaying)
            return;

        var seconds = Part<GameClock>.Require().Delta;
        Move(seconds);
        if (IsEmitting)
            EmitOver(seconds);
        Redraw();
    }

    private void EmitOver(float seconds)
    {
        Time += seconds;
        _due += Rate.Pick(_random) * seconds;
        Emit((int)_due);
        _due -= (int)_due;
        if (!Loop && Time >= Duration)
            IsEmitting = false;
    }

    private void Emit(int count)
    {
        for (var i = 0; i < count && _particles.Count < MostParticles; i++)
            _particles.Add(Create());
    }

    private Particle Create()
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(Direction + Spread * (_random.NextSingle() - 0.5f)));
        var place = ShapePosition + ShapeSize * new Vector2(_random.NextSingle() - 0.5f, _random.NextSingle() - 0.5f);
        if (!LocalSpace)
            place = Flat(Node.Rect.LocalToWorld(new Vector3(place, 0)));
        return new Particle
        {
            Position = place,
            Velocity = Speed.Pick(_random) * new Vector2(cosine, sine),
            Life = Math.Max(0.01f, Life.Pick(_random)),
            Size = Size.Pick(_random),
            Turn = Spin == default ? 0 : 360 * _random.NextSingle(),
            Spin = Spin.Pick(_random),
            Colour = Colours.Count > 0 ? Colours[_random.Next(Colours.Count)] : Colour.WithAlpha(255),
        };
    }

    private void Move(float seconds)
    {
        for (var i = _particles.Count - 1; i >= 0; i--)
        {
            var particle = _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                _particles.RemoveAt(i);
                continue;
            }

            particle.Velocity.Y -= Gravity * seconds;
            particle.Position += particle.Velocity * seconds;
            particle.Turn += particle.Spin * seconds;
            _particles[i] = particle;
        }
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
