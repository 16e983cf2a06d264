/*
 * Shows a faction's picture and label, or hides the picture and empties the label when the number
 * has none. Callers with a picture and text of their own can pass them directly.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>The faction of a fighter.</summary>
public sealed class UnitGroupIcon : Component
{
    /// <summary>Hidden for anything but the four factions and the mixed one.</summary>
    public void Set(int group)
    {
        var picture = Find(group);
        if (picture is null)
        {
            _image.Show(false);
            _text.Write("");
        }
        else
        {
            // The mixed group gets a fixed text instead of a dictionary entry. The indexer throws
            // on a missing key, so each other group that Find knows needs a label there.
            Set(picture, group == (int)UnitMasterVO.GROUP.MIX ? "MIX" : UnitMasterVO.groupLabelDic[group]);
        }
    }

    public void Set(Picture iconTexture, string text)
    {
        _image.Draw(iconTexture);
        // An earlier call with an unknown group may have hidden the image.
        _image.Show(true);
        _text.Write(text);
    }

    internal static Picture? Find(int group)
    {
        var assets = App.uiAssets;
        return (UnitMasterVO.GROUP)group switch
        {
            UnitMasterVO.GROUP.SEIRYU => assets.iconGroupSeiryu,
            UnitMasterVO.GROUP.BYAKKO => assets.iconGroupByakko,
            UnitMasterVO.GROUP.SUZAKU => assets.iconGroupSuzaku,
            UnitMasterVO.GROUP.GENBU => assets.iconGroupGenbu,
            UnitMasterVO.GROUP.MIX => assets.iconGroupMix,
            _ => null,
        };
    }

    [Bound(Optional = true)]
    private Image? _image;

    [Bound(Optional = true)]
    private Label? _text;
}
