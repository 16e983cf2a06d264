using Orvane.Core;
using Orvane.Sound;

namespace Scenes.Shared;

/// <summary>Lets a clip of a layout play a sound: <c>call PlaySE</c>.</summary>
public sealed class SEAttatcher : Component
{
    [Bound]
    private string _playSeData = "";

    private void PlaySE() => SoundManager.Instance.PlaySE(new SEData(_playSeData));
}
