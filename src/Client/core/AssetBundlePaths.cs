/*
 * Gives the asset folders as plain strings, which a caller completes with a file name to get a
 * package's name. Nearly all fields are relative to assetRootPath and end in a slash. The array at
 * the end puts the root before a chosen set of them, so a folder declared here joins that set only
 * when it is also entered there. Static fields are filled from top to bottom, so a field built
 * from others has to stand below them, and the array below all that it lists. The download address
 * is not fixed here: relativePath reads the server configuration at every call.
 */
namespace Orvane.Core.AssetBundle;

/// <summary>The folder of every kind of asset: a package's name is its folder and its file name without extension.</summary>
public static class AssetBundlePaths
{
    /// <summary>
    /// Has no slash at its end because buildTargetPaths puts one in between: "masters/" becomes
    /// "Assets/BundleAssets/masters/". With a slash here as well, each entry there would have two.
    /// </summary>
    public const string assetRootPath = "Assets/BundleAssets";
    /// <summary>
    /// This and the next two constants are bare names without a slash. The folder fields below
    /// write the same first part out in full, so changing a constant does not move them.
    /// </summary>
    public const string texture2dPath = "texture2d";
    public const string gameobjectPath = "gameobject";
    public const string videosPath = "videos";

    /// <summary>
    /// Stands apart from assetRootPath: it is not put under that root, and buildTargetPaths does
    /// not contain it.
    /// </summary>
    public static readonly string buildOutputPath = "asset_bundles";

    /// <summary>Where packages come from that this machine lacks.</summary>
    public static string relativePath => App.serverConfig.assetBundleHost;

    /// <summary>Every desktop takes the same packages.</summary>
    public static string GetPlatformFolderForAssetBundles() => "Android";

    /// <summary>
    /// The slash at the end is part of the value here and in the folders that follow, so a name is
    /// appended directly: "texture2d/face_icon/" and "12" give "texture2d/face_icon/12". Without it
    /// the two would run together as "face_icon12".
    /// </summary>
    public static readonly string face_icon_path = "texture2d/face_icon/";
    public static readonly string tips_path = "texture2d/tips/";
    public static readonly string pack_icon_path = "texture2d/pack_icon/";
    public static readonly string stamp_path = "texture2d/stamp/";
    public static readonly string item_icon_path = "texture2d/item_icon/";
    public static readonly string card_pack_path = "texture2d/card_pack/";
    public static readonly string shop_icon_path = "texture2d/shop_icon/";
    public static readonly string story_symbol_path = "texture2d/story_symbol/";
    public static readonly string login_bonus_bg_path = "texture2d/login_bonus_bg/";
    public static readonly string bingo_title_path = "texture2d/bingo_title/";
    public static readonly string garden_gallery_path = "texture2d/garden_gallery/";
    public static readonly string garden_wall_path = "texture2d/garden_wall/";
    public static readonly string garden_floor_path = "texture2d/garden_floor/";
    public static readonly string garden_thumbnail_path = "texture2d/garden_thumbnail/";
    public static readonly string area_symbol_path = "texture2d/area_symbol/";
    public static readonly string quest_place_path = "texture2d/quest_place/";
    public static readonly string area_symbol_bg_path = "texture2d/area_symbol_bg/";
    /// <summary>
    /// The folder is called tower_bg, but it lies under texture2d. The field tower_bg_path leads
    /// elsewhere, to "gameobject/bg_tower/", so the two can't stand in for each other.
    /// </summary>
    public static readonly string tower_image_path = "texture2d/tower_bg/";
    public static readonly string prize_path = "texture2d/prize/";
    public static readonly string weapon_icon_path = "texture2d/weapon_icon/";
    public static readonly string shop_face_path = "texture2d/shop_face/";
    public static readonly string enemy_icon = "texture2d/enemy_icon/";
    public static readonly string gacha_title_label = "texture2d/gacha_title_label/";
    public static readonly string skill_icon_path = "texture2d/skill_icon/";
    public static readonly string buff_icon_path = "texture2d/buff_icon/";
    public static readonly string passive_icon_path = "texture2d/passive_icon/";
    public static readonly string tower_list_path = "texture2d/tower_list/";
    public static readonly string clan_icon_path = "texture2d/clan_icon/";
    public static readonly string clan_achievement_title_path = "texture2d/clan_achievement_title/";
    public static readonly string medal_frame_path = "texture2d/medal_frame/";
    public static readonly string memorialstory_path = "texture2d/memorialstory/";
    public static readonly string memorialstory_thumbnail_path = "texture2d/memorialstory_thumbnail/";
    public static readonly string memorialstory_bg_path = "texture2d/memorialstory_bg/";
    public static readonly string skill_name = "texture2d/skill_name/";
    public static readonly string story_bg_path = "texture2d/story_bg/";
    public static readonly string unit_bg_path = "texture2d/unit_bg/";
    public static readonly string card_unit_name_path = "texture2d/card_unit_name/";
    public static readonly string chapter_sub_banner_path = "texture2d/chapter_sub_banner/";
    public static readonly string chapter_sub_bg_path = "texture2d/chapter_sub_bg/";
    public static readonly string chapter_main_bg_path = "texture2d/chapter_main_bg/";
    public static readonly string event_page_path = "texture2d/event_page/";
    /// <summary>
    /// A folder of its own beside event_page. Because of the slash, a search for names that begin
    /// with this value does not also find "texture2d/event_page/".
    /// </summary>
    public static readonly string event_path = "texture2d/event/";
    public static readonly string bg_area_path = "texture2d/bg_area/";
    public static readonly string UI_bg_path = "texture2d/UI_bg/";
    /// <summary>
    /// Written with a capital G, like the folder Gacha below, while gacha_title_label is all lower
    /// case. Keep the spelling exactly, since a file system or a lookup by name may tell the cases
    /// apart.
    /// </summary>
    public static readonly string Gacha_bg_path = "texture2d/Gacha_bg/";
    public static readonly string trade_banner_path = "texture2d/trade_banner/";
    public static readonly string trade_profile_path = "texture2d/trade_profile/";
    public static readonly string xb_cutin_chara = "texture2d/xb_cutin_chara/";
    public static readonly string Gacha = "texture2d/Gacha/";
    public static readonly string RaidGroupButton = "texture2d/raid_group_button/";
    /// <summary>
    /// The two tutorial paths further down are built from this value, so a change here moves them
    /// too. It has to stay above them: read before it is set, it would be null and add nothing,
    /// leaving "tutorial/battle_pass_tutorial_".
    /// </summary>
    public static readonly string battle_pass_path = "texture2d/battle_pass/";
    public static readonly string training_camp_path = "texture2d/training_camp/";
    public static readonly string vote_icon_path = "texture2d/vote_icon/";
    /// <summary>
    /// The folder's name begins with "home_", which the field's name leaves out.
    /// </summary>
    public static readonly string layout_graphic_path = "texture2d/home_layout_graphic/";
    public static readonly string bg_path = "gameobject/bg/";
    public static readonly string bgm_path = "gameobject/bgm/";
    public static readonly string se_path = "gameobject/se/";
    /// <summary>
    /// Goes one level deeper than its neighbours: it covers only the "system" folder within voice,
    /// and so does its entry in buildTargetPaths.
    /// </summary>
    public static readonly string voice_path = "gameobject/voice/system/";
    public static readonly string face_scene_path = "gameobject/face_scene/";
    public static readonly string char_chip_path = "gameobject/char_chip/";
    /// <summary>
    /// The folder is just "ec". Both battle effect paths below begin with this value, so it must be
    /// set before them and renaming it moves them as well.
    /// </summary>
    public static readonly string effect_chip_path = "gameobject/ec/";
    public static readonly string garden_object_path = "gameobject/garden_object/";
    public static readonly string enemy_chip_path = "gameobject/enemy_chip/";
    public static readonly string event_bg_path = "gameobject/event_bg/";
    /// <summary>
    /// Has the same value as bg_tower_path below. Whoever moves the folder must change both, or
    /// their users will look in different places.
    /// </summary>
    public static readonly string tower_bg_path = "gameobject/bg_tower/";
    public static readonly string jingle_path = "gameobject/jingle/";
    public static readonly string face_scene_2d_path = "gameobject/face_scene_2d/";
    public static readonly string poem_path = "gameobject/poem/";
    public static readonly string story_face_path = "gameobject/story_face/";
    public static readonly string home_bg = "gameobject/home_bg/";
    public static readonly string title_bg = "gameobject/title_bg/";
    public static readonly string bg_tower_path = "gameobject/bg_tower/";
    public static readonly string clan_image = "gameobject/clan_image/";
    public static readonly string event_movie_path = "gameobject/event_movie/";
    public static readonly string login_bonus_path = "gameobject/login_bonus/";
    public static readonly string battle_scene_path = "gameobject/battle_scene/";
    public static readonly string op_video_path = "videos/op/";
    public static readonly string summon_video_path = "videos/summon/";
    /// <summary>
    /// Not a folder but the beginning of a file name: what is appended continues after the
    /// underscore, so "1" gives "texture2d/battle_pass/tutorial/battle_pass_tutorial_1".
    /// </summary>
    public static readonly string BattlePassNormalTutorialPath = battle_pass_path + "tutorial/battle_pass_tutorial_";
    public static readonly string BattlePassLimitedTutorialPath = battle_pass_path + "tutorial/battle_pass_limited_tutorial_";
    /// <summary>
    /// Names a single asset rather than a folder, hence no slash at the end:
    /// "gameobject/ec/battle_effect_delay_damage/battle_effect_delay_damage_Control". It lies
    /// inside effect_chip_path, yet buildTargetPaths lists it as an entry of its own beside that
    /// folder.
    /// </summary>
    public static readonly string effect_delay_damage_path =
        effect_chip_path + "battle_effect_delay_damage/battle_effect_delay_damage_Control";
    /// <summary>
    /// Built like the path above, with folder and file sharing one stem and the file adding
    /// "_Control". The stem is written twice, so a rename has to change both halves.
    /// </summary>
    public static readonly string effect_instant_death_path =
        effect_chip_path + "battle_effect_0000_114_0/battle_effect_0000_114_0_Control";

    /// <summary>The folders whose files are built into packages.</summary>
    public static readonly string[] buildTargetPaths =
    [
        .. new[]
        {
            "masters/",
            bg_path,
            enemy_chip_path,
            bgm_path,
            se_path,
            jingle_path,
            char_chip_path,
            effect_chip_path,
            effect_delay_damage_path,
            effect_instant_death_path,
            face_icon_path,
            enemy_icon,
            gacha_title_label,
            pack_icon_path,
            tips_path,
            skill_icon_path,
            face_scene_path,
            stamp_path,
            garden_object_path,
            garden_wall_path,
            garden_floor_path,
            story_face_path,
            area_symbol_path,
            area_symbol_bg_path,
            tower_image_path,
            item_icon_path,
            face_scene_2d_path,
            shop_icon_path,
            story_symbol_path,
            login_bonus_bg_path,
            bingo_title_path,
            garden_thumbnail_path,
            poem_path,
            weapon_icon_path,
            shop_face_path,
            tower_list_path,
            clan_icon_path,
            clan_achievement_title_path,
            medal_frame_path,
            home_bg,
            clan_image,
            skill_name,
            story_bg_path,
            unit_bg_path,
            card_unit_name_path,
            chapter_sub_banner_path,
            chapter_sub_bg_path,
            chapter_main_bg_path,
            event_movie_path,
            event_page_path,
            event_path,
            event_bg_path,
            login_bonus_path,
            voice_path,
            bg_area_path,
            UI_bg_path,
            Gacha_bg_path,
            trade_banner_path,
            trade_profile_path,
            battle_scene_path,
            op_video_path,
            summon_video_path,
            battle_pass_path,
        }.Select(static folder => $"{assetRootPath}/{folder}"),
    ];
}
