/*
 * Holds the pictures that other code reaches through App.uiAssets, such as the digits for ImageNum
 * and the crowns and ranking signs for RecordPictures. Content fills the bound fields, and nothing
 * in this class assigns them afterwards. Callers read a field directly, index an array, or let
 * RarityIcon and RankFrame choose by rarity. The arrays are indexed by meaning, so the order of
 * their content matters as much as the pictures themselves.
 */
#pragma warning disable CS0649 // Content fills the fields.
namespace Scenes.Shared;

/// <summary>The pictures that icons and numbers share everywhere, by what they mean. <c>templates/parts/UITextureAssets.txt</c> fills them.</summary>
public sealed class UITextureAssets : Component
{
    /// <summary>
    /// One [Bound] covers all names in its declaration, here and below. The null! only quiets the
    /// compiler: until content is bound, a field reads as null.
    /// </summary>
    [Bound]
    public Picture iconAttrStrike = null!,
        iconAttrFire = null!,
        iconAttrWater = null!,
        iconAttrWind = null!,
        iconAttrLight = null!,
        iconAttrDark = null!,
        iconAttrHeaven = null!,
        iconAttrHell = null!,
        iconAttrMix = null!;

    /// <summary>
    /// Four groups and a picture for a mix of them, just as the attributes above end with one.
    /// </summary>
    [Bound]
    public Picture iconGroupByakko = null!,
        iconGroupGenbu = null!,
        iconGroupSeiryu = null!,
        iconGroupSuzaku = null!,
        iconGroupMix = null!;

    /// <summary>
    /// RankFrame picks among these. Bronze belongs to rarity 1, not white: white is what 0, 6 or
    /// any other number outside 1 to 5 gets, so a frame is chosen for every number.
    /// </summary>
    [Bound]
    public Picture rankWhite = null!,
        rankBronze = null!,
        rankSilber = null!,
        rankGold = null!,
        rankPurple = null!,
        rankRaibow = null!;

    /// <summary>
    /// RecordPictures.PlaceSign picks among these: place 1 takes gold, 2 silver, 3 bronze, and all
    /// other numbers the normal one. The order here runs the other way, so it must not be read as
    /// the order of places.
    /// </summary>
    [Bound]
    public Picture iconRankingNormal = null!,
        iconRankingBronze = null!,
        iconRankingSilver = null!,
        iconRankingGold = null!;

    /// <summary>What people and things of each soul rank stand on.</summary>
    [Bound]
    public Picture emptyBase = null!,
        whiteBase = null!,
        bronzeBase = null!,
        silverBase = null!,
        goldBase = null!,
        purpleBase = null!,
        rainbowBase = null!;

    /// <summary>
    /// Six labels stand against seven bases above: emptyBase has no label to go with it.
    /// </summary>
    [Bound]
    public Picture whiteLabel = null!,
        bronzeLabel = null!,
        silberLabel = null!,
        goldLabel = null!,
        purpleLabel = null!,
        rainbowLabel = null!;

    /// <summary>Digits by their value, in the four faces of <see cref="ImageNum"/>.</summary>
    [Bound]
    public Picture[] defaultNums = null!,
        mpNums = null!,
        demiNums = null!,
        fcNums = null!;

    /// <summary>
    /// ImageNum takes defaultSecond for every face, and defaultDot for every face but FC, which has
    /// fcDot. Replacing either default picture therefore changes several faces at once, while the
    /// room each sign takes is set apart from it, in ImageNumSize.
    /// </summary>
    [Bound]
    public Picture defaultSlash = null!,
        defaultDot = null!,
        defaultSecond = null!,
        fcDot = null!,
        resist = null!;

    /// <summary>
    /// RarityIcon gives these for rarities 1 to 5 in this order, so 4 is srmRarityIcon. Unlike
    /// RankFrame it returns null for other numbers, and its callers must handle an empty place.
    /// </summary>
    [Bound]
    public Picture nRarityIcon = null!,
        rRarityIcon = null!,
        srRarityIcon = null!,
        srmRarityIcon = null!,
        legendRarityIcon = null!;

    /// <summary>Weapons for anybody, for one fighter alone, and those that only serve as material.</summary>
    [Bound]
    public Picture normalWeaponIcon = null!,
        designatedWeaponIcon = null!,
        anvilIcon = null!;

    /// <summary>
    /// The same five steps as the rarity icons, but RarityIcon does not return them: code that
    /// wants a label has to choose the field itself.
    /// </summary>
    [Bound]
    public Picture nRarityLabel = null!,
        rRarityLabel = null!,
        srRarityLabel = null!,
        srmRarityLabel = null!,
        legendRarityLabel = null!;

    /// <summary>
    /// Three positions and a fourth picture for a mix.
    /// </summary>
    [Bound]
    public Picture frontIcon = null!,
        middleIcon = null!,
        rearIcon = null!,
        mixPossIcon = null!;

    /// <summary>
    /// Single fields rather than an array, so no weapon number is tied to the order here, and a new
    /// name may go anywhere in the list.
    /// </summary>
    [Bound]
    public Picture shieldIcon = null!,
        swordIcon = null!,
        spearIcon = null!,
        twinSwordIcon = null!,
        fistIcon = null!,
        bowIcon = null!,
        malletIcon = null!,
        largeSwordIcon = null!,
        sickleIcon = null!,
        mageIcon = null!,
        gemIcon = null!,
        caneIcon = null!,
        spilitIcon = null!,
        mixIcon = null!;

    [Bound]
    public Picture guardianHpIcon = null!,
        guardianAttackIcon = null!,
        guardianMAttackIcon = null!,
        guardianDefenceIcon = null!,
        guardianMDefenceIcon = null!;

    /// <summary>Emblem, cloth and name of each force.</summary>
    [Bound]
    public Picture quillanIcon = null!,
        quillanFaceIcon = null!,
        quillanLabelImage = null!,
        talvorIcon = null!,
        talvorFaceIcon = null!,
        talvorLabelImage = null!,
        mirethIcon = null!,
        mirethFaceIcon = null!,
        mirethLabelImage = null!,
        corvinIcon = null!,
        corvinFaceIcon = null!,
        corvinLabelImage = null!;

    /// <summary>
    /// Each of the four colours has two pictures, the second marked by an S at the end of its name.
    /// A new colour needs both to match the rest.
    /// </summary>
    [Bound]
    public Picture whiteRoomIcon = null!,
        whiteRoomIconS = null!,
        redRoomIcon = null!,
        redRoomIconS = null!,
        greenRoomIcon = null!,
        greenRoomIconS = null!,
        blueRoomIcon = null!,
        blueRoomIconS = null!;

    [Bound]
    public Picture emptyIcon = null!;

    /// <summary>
    /// Arrays need a declaration apart from the single pictures, since one declaration has one
    /// type.
    /// </summary>
    [Bound]
    public Picture[] gachaNumSprites = null!;

    /// <summary>
    /// The same three positions as frontIcon, middleIcon and rearIcon, in a second set that has no
    /// picture for a mix.
    /// </summary>
    [Bound]
    public Picture frontBtnIcon = null!,
        middleBtnIcon = null!,
        rearBtnIcon = null!;

    /// <summary>The frame of a drawn thing, by rarity.</summary>
    [Bound]
    public Picture gachaResult_BgFrameBottom_N = null!,
        gachaResult_BgFrameBottom_R = null!,
        gachaResult_BgFrameBottom_SR = null!,
        gachaResult_BgFrameBottom_SSR = null!,
        gachaResult_BgFrameUp_N = null!,
        gachaResult_BgFrameUp_R = null!,
        gachaResult_BgFrameUp_SR = null!,
        gachaResult_BgFrameUp_SSR = null!,
        gachaResult_Icons_N = null!,
        gachaResult_Icons_R = null!,
        gachaResult_Icons_SR = null!,
        gachaResult_Icons_SSR = null!,
        gachaResult_Bg_N = null!,
        gachaResult_Bg_R = null!,
        gachaResult_Bg_SR = null!,
        gachaResult_Bg_SSR = null!,
        gachaResult_RarityIcon_N = null!,
        gachaResult_RarityIcon_R = null!,
        gachaResult_RarityIcon_SR = null!,
        gachaResult_RarityIcon_SSR = null!;

    /// <summary>Bronze, silver, gold, rainbow.</summary>
    [Bound]
    public Picture[] crownSprites = null!;

    /// <summary>Special effects of weapons by rarity; 0 is a slot without one.</summary>
    [Bound]
    public Picture[] passiveRarityIcons = null!,
        passiveRarityFrame = null!;

    /// <summary>
    /// These lie outside the two arrays above, so no rarity used as an index can reach them.
    /// </summary>
    [Bound]
    public Picture nonSetPassiveIcon = null!,
        randamPassiveIcon = null!;

    /// <summary>The diamonds of a unit of that rarity; null when there is no such rarity.</summary>
    public Picture? RarityIcon(int rarity) =>
        rarity switch
        {
            1 => nRarityIcon,
            2 => rRarityIcon,
            3 => srRarityIcon,
            4 => srmRarityIcon,
            5 => legendRarityIcon,
            _ => null,
        };

    /// <summary>The frame of a unit of that rarity.</summary>
    public Picture RankFrame(int rarity) =>
        rarity switch
        {
            1 => rankBronze,
            2 => rankSilber,
            3 => rankGold,
            4 => rankPurple,
            5 => rankRaibow,
            _ => rankWhite,
        };
}
