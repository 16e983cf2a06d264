using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.GachaResult;

// He transforms before the player's eyes, and speaks afterwards.
public sealed partial class UnitMessage
{
    /// <summary>At first the effects hide behind him; when he has transformed they burst out before him.</summary>
    private const int beforeEffects = 20;

    private static readonly SEData burstBreakSE = new();

    /// <summary>Before him, one for each of his transformations.</summary>
    [Bound(Optional = true)]
    private Node[] _burstBreak_front_objs = [];

    [Bound(Optional = true)]
    private Node? _burstBreak_back;

    private void HideBreakEffects()
    {
        foreach (var effect in _burstBreak_front_objs)
            effect.Active = false;
        _burstBreak_back.Show(false);
    }

    private IEnumerator<Wait> Transform(UnitMasterVO unitMaster, FigureSheet model, VoiceMasterVO? voice, bool isGacha, int frontIndex)
    {
        if (!isGacha)
            SceneLoader.Instance.globalMenu.CloseHeader();
        _messageCanvas.Show(false);
        yield return Wait.Seconds(1);
        SoundManager.Instance.PlaySE(burstBreakSE);
        if (frontIndex < _burstBreak_front_objs.Length)
            _burstBreak_front_objs[frontIndex].Active = true;
        _burstBreak_back.Show(true);
        _faceScene.SetSortingOrder(SortingLayerName.Default, beforeEffects);
        yield return Wait.Seconds(1.5);
        ShowFace(model, unitMaster);
        yield return Wait.Frame;
        _messageCanvas.Show(!string.IsNullOrEmpty(voice?.message));
        if (_messageCanvas != null && !string.IsNullOrEmpty(voice?.number))
        {
            yield return Wait.Seconds(1.5);
            Speak(voice);
        }
        TakeTaps(true);
    }
}
