/*
 * Switches a panel between an alliance's picture, name and points and a notice of having none. Set
 * and NoAffiliation write the same four widgets in opposite senses. The last one to take effect
 * decides what is seen, so neither needs the other first.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>The alliance of an event that the player has joined.</summary>
public sealed class ClanInfo : LoadingIcon
{
    /// <summary>Changes nothing when there is no such alliance.</summary>
    public void Set(string clanCode)
    {
        if (MasterVO.Instance.ClanMasterDic.Find(clanCode) is not { } clan)
            return;
        _image.Show(true);
        Load(_image, clan.icon_path);
        _nameText.Write(clan.name);
        // These are the player's own points, read from the player record and not from the clan
        // found above.
        _point.Write(App.core.playerVO.clan_contribution_point.ToString(CultureInfo.InvariantCulture));
        _noClanImage.Show(false);
    }

    public void NoAffiliation()
    {
        _image.Show(false);
        _nameText.Write("未所属");
        _point.Write("");
        _noClanImage.Show(true);
    }

    [Bound(Optional = true)]
    private Image? _image;

    [Bound(Optional = true)]
    private Label? _nameText;

    [Bound(Optional = true)]
    private Label? _point;

    [Bound(Optional = true)]
    private Node? _noClanImage;
}
