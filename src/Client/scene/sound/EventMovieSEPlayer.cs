using Orvane.Core;

namespace Orvane.Sound;

/// <summary>Lets a film of an event begin with a sound, each time it is shown.</summary>
public sealed class EventMovieSEPlayer : Component
{
    protected override void OnEnabled() => SoundManager.Instance.LoadAndPlaySE("se_story_0001");
}
