using System.Numerics;
using Orvane.Battle.UI;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>One who fights in the sample, on either side, with what shows the strength that is left.</summary>
internal sealed class SampleFighter(Node node, bool isEnemy)
{
    public Node Node => node;

    public bool IsEnemy => isEnemy;

    public Figure Body { get; } = node.Find("Body")!.Get<Figure>()!;

    public Vector2 Home { get; set; }

    /// <summary>How much enlarged; a fighter grows on the way to the front.</summary>
    public float Size
    {
        get => Card == null ? field : 1.08f - node.Position.Y * 0.0019f;
        set;
    } = 1;

    /// <summary>The name of the special skill, and the picture that announces it.</summary>
    public string Special { get; init; } = "";

    public string CutInPicture { get; init; } = "";

    /// <summary>What the blows look like, and what a cut-in is coloured in.</summary>
    public string Attribute { get; set; } = "hit";

    public bool StrikesFromAfar { get; init; }

    public int MaxHp { get; set; }

    public int Hp { get; set; }

    public int MaxMp { get; init; }

    public int Mp { get; set; }

    /// <summary>How much of the time to the next turn has passed.</summary>
    public float Turn { get; set; }

    public float TurnSeconds { get; init; } = 5;

    public bool IsBusy { get; set; }

    public bool IsDown => Hp <= 0;

    public FaceCard? Card { get; init; }

    public Node? Bar { get; set; }

    /// <summary>What still recovers, of how many seconds.</summary>
    public float[] Recovery { get; } = new float[4];

    public Vector2 Middle => node.Position + new Vector2(0, (Body.Sheet is null ? 0 : Body.Sheet.Height) * Size / 2);

    public TrailingGauge HpGauge => Card == null ? Bar!.Find("HpGauge")!.Get<TrailingGauge>()! : Card.HpGauge;

    public void Play(string clip, bool loop = false, Action? ended = null) => Body.Play(isEnemy ? clip : clip + "_R", loop, ended);

    public void Stand() => Play("wait", loop: true);

    /// <summary>Stands somewhere at once.</summary>
    public void PutAt(Vector2 place)
    {
        node.Position = place;
        Body.Node.Position = Vector2.Zero;
        FitToDepth();
        Body.Node.Opacity = 1;
    }

    public void FitToDepth() => Body.Node.Scale = new(Size);

    public void SetHp(int hp)
    {
        Hp = Math.Clamp(hp, 0, MaxHp);
        HpGauge.Share = (float)Hp / MaxHp;
        if (Card != null)
            Card.HpNumber.Value = Hp;
    }

    /// <summary>Pays for a skill; whoever can't rests and is full again.</summary>
    public void PayMp(int cost)
    {
        if (Card == null)
            return;
        Mp = Mp < cost ? MaxMp : Mp - cost;
        Card.MpGauge.Share = (float)Mp / MaxMp;
        Card.MpNumber.Value = Mp;
    }

    /// <summary>Thrown back by the blow, and on the feet again.</summary>
    public void Flinch()
    {
        const float way = 9;
        var back = new Vector2(isEnemy ? way : -way, 0);
        Tween.Chain(Tween.Place(Body.Node, back, 0.05f), Tween.Place(Body.Node, Vector2.Zero, 0.09f).Ease(Easing.QuadOut)).Start();
        Play("damage", ended: Stand);
    }

    public void Fall()
    {
        Turn = 0;
        Play("down");
        if (Card != null)
            Card.State = FaceState.Fallen;
        else
            Tween.Opacity(Body.Node, 0, 0.18f).After(0.55f).Start();
    }
}
