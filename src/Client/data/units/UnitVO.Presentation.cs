using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <remarks>What screens and battles show of the unit, and by what they tell it apart.</remarks>
public partial class UnitVO
{
    private int? battleIndex;

    public DateTime createdAt => created_at.ToDateTime(default);

    public int burst_break_num
    {
        get => break_num;
        set => break_num = value;
    }

    public AvatarVO? avatarVO => avatar_id == 0 ? null : App.core.playerVO.avatars.Find(avatar => avatar.id == avatar_id);

    public int party_index => PartyVO.GetPartyIndexFor(this);

    public int party_unit_index => PartyVO.GetPartyUnitIndexFor(this);

    public bool in_first_order_party => party_index == 0;

    /// <summary>By what battles tell units apart: the unit's id unless the battle gave it another number.</summary>
    public new int battle_index
    {
        get => battleIndex ?? id;
        set => battleIndex = value;
    }

    public override int NumberInBattle => battle_index;

    public string chip_path => unitMaster.GetChipPath;

    public string MetamorphosisChipPath => unitMaster.GetMetamorphosisChipPath;

    public string face_icon_image_path => unitMaster.face_icon_path;

    public string battle_face_image_path => unitMaster.battle_face_path;

    public string xb_cutin_card_image_path => unitMaster.xb_cutin_card_path;

    public string xb_cutin_card_image_path_none_torn => unitMaster.xb_cutin_card_path_none_torn;

    public string xb_cutin_card_image_path_torn => unitMaster.xb_cutin_card_path_torn;

    public string face_scene_image_path => unitMaster.face_scene_image_path;

    public string face_scene_image_path_none_torn => unitMaster.face_scene_image_path_none_torn;

    public string face_scene_image_path_torn => unitMaster.face_scene_image_path_torn;

    /// <summary>Makes the unit ready for a battle: alive, whole and free of ailments.</summary>
    public void ClearBuff()
    {
        hasSilence = false;
        hasBind = false;
        hasStun = false;
        hasStink = false;
        hasBerserker = false;
        hasPoison = false;
        isInAir = false;
        alive = true;
        real_hp = statusVO.hp;
        real_mp = statusVO.mp;
    }
}
