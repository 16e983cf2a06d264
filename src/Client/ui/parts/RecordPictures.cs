/*
 * Joins records to the pictures that belong to them, in two ways. Pictures named by a path in the
 * record go through Load, which passes the path and the caller's action on to SceneLoader. Crowns
 * and ranking signs come straight from App.uiAssets, so that must be filled before they are asked
 * for. The crown getters differ only in the field that holds the kind, and all end in Crown.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>The pictures of records: <c>item.GetItemIcon(picture => …)</c>. Disposing what comes back takes the wish for one back.</summary>
public static class RecordPictures
{
    /// <summary>
    /// What comes back may be null, so a caller that keeps it for disposal has to allow for that.
    /// </summary>
    public static IDisposable? GetItemIcon(this ItemMasterVO item, Action<Picture> loadEndAction) =>
        Load(item.asset_bundle_icon_path, loadEndAction);

    public static IDisposable? GetCardPackTexture(this ItemMasterVO pack, Action<Picture> loadEndAction) =>
        Load(pack.card_pack_image_path, loadEndAction);

    /// <summary>The whole memory.</summary>
    public static IDisposable? GetCardTexture(this MemoryMasterVO memory, Action<Picture> loadEndAction) =>
        Load(memory.main_image_path, loadEndAction);

    public static IDisposable? GetCardThumbnailTexture(this MemoryMasterVO memory, Action<Picture> loadEndAction) =>
        Load(memory.thumbnail_image_path, loadEndAction);

    public static IDisposable? GetBurstBreakTexture(this MemoryMasterVO memory, Action<Picture> loadEndAction) =>
        Load(memory.burst_break_image_path, loadEndAction);

    public static IDisposable? GetButtonTexture(this RaidGroupMasterVO group, Action<Picture> loadEndAction) =>
        Load(group.AssetBundleTexturePath, loadEndAction);

    /// <summary>
    /// Kinds count from 1 and the array from 0: kind 3 takes crownSprites[2], and kind 0 gives
    /// null. A kind beyond the array's length throws.
    /// </summary>
    public static Picture? GetCrownSprite(this PlayerVOBase player) => Crown(player.score_attack_crown_kind);

    /// <summary>Shows what the player has won in words, while that counts.</summary>
    public static void ShowCrown(this Image? crown, PlayerVOBase? player)
    {
        if (crown == null)
            return;
        // The pattern fails for a null player as well, so no player, a crown that does not count
        // and kind 0 all end in a hidden crown.
        var picture = player is { IsPutCrown: true } ? player.GetCrownSprite() : null;
        // The whole node is switched, so its children vanish too. The image keeps its former
        // picture while hidden.
        crown.Node.Active = picture is not null;
        if (picture is not null)
            crown.Picture = picture;
    }

    public static Picture? GetCrownSprite(this RankingVO place) => Crown(place.score_attack_crown_kind);

    public static Picture? GetCrownSprite(this RaidRankingMemberVO member) => Crown(member.score_attack_crown_kind);

    public static Picture? GetCrownSprite(this ScoreAttackMemberVO member) => Crown(member.crown_kind);

    /// <summary>Bronze, silver, gold and rainbow; 0 is none.</summary>
    public static Picture? GetCrownSprite(this SpScoreAttackRankingResultVO result) => Crown(result.sp_crown_kind);

    /// <summary>Its host's.</summary>
    public static Picture? GetCrownSprite(this MatchingVO room) => Crown(room.owner_score_attack_crown_kind);

    /// <summary>What the place in a ranking stands on: gold, silver, bronze, or the usual.</summary>
    public static Picture PlaceSign(int place) =>
        place switch
        {
            1 => App.uiAssets.iconRankingGold,
            2 => App.uiAssets.iconRankingSilver,
            3 => App.uiAssets.iconRankingBronze,
            _ => App.uiAssets.iconRankingNormal,
        };

    /// <summary>
    /// Place 0 or 4 falls to the usual sign, so this is never without a picture choice.
    /// </summary>
    public static Picture GetRankingBaseIcon(this RankingVO place) => PlaceSign(place.rank);

    /// <summary>
    /// This record keeps its place in order, not in rank.
    /// </summary>
    public static Picture GetRankingBaseIcon<TMember>(this RaidRankingVO<TMember> place)
        where TMember : RaidRankingMemberVO => PlaceSign(place.order);

    /// <param name="kind">0 for none.</param>
    public static Picture? Crown(int kind) => kind == 0 ? null : App.uiAssets.crownSprites[kind - 1];

    private static IDisposable? Load(string path, Action<Picture> done) => SceneLoader.Instance.LoadAssetBundleAsync(path, done);
}
