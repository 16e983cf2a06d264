using Orvane.Battle;

namespace Orvane.Util;

/// <summary>Lets an effect's clip call its sound. Nothing opens it; the battle plays effects together with theirs.</summary>
public sealed class BattleEffectSE : Component
{
    public string effectSEName = "";

    /// <param name="text">What the clip says at that mark; there is one sound for all.</param>
    public void PlaySE(string text) => BattleSounds.Play(effectSEName);
}
