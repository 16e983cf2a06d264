using Orvane.VO;

namespace Scenes.GachaResult;

/// <summary>A book that turns in the air. Its leather tells how rare its inhabitant is.</summary>
public sealed class GachaResultNoteBook : Component
{
    public void Initialize(GachaResultRewardVO reward)
    {
        Look(reward.rarity);
        turning = degreesInSecond;
    }

    /// <summary>Bound as for a guest of that rarity.</summary>
    public void Look(int rarity) => _image.Picture = RarityLook.Of(rarity).Cover;

    /// <summary>Stands upright again.</summary>
    public void Rest(float seconds)
    {
        turning = 0;
        Tween.Turn(Node, MathF.Round(Node.Turn / 360) * 360, seconds).Ease(Easing.BackOut).Start();
    }

    protected override void OnUpdate() => Node.Turn += turning * Stage.Clock.Step;

    private const float degreesInSecond = 115;

    [Bound]
    private Image _image = null!;

    private float turning;
}
