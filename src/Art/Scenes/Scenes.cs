/*
 * Holds the whole catalogue of pictures as text and hands out a Scene for a name. Lines is read
 * once into All, with Read splitting each entry into place, hour and parts; Named and Of then look
 * names up there. Parts stay plain text until the Scene is drawn, so a misspelt hour or thing
 * shows up only when that picture is made, not when the table loads. Their order is the order of
 * painting: in memory_0003 "tubback" comes before the bathers and "tub" after them, which is what
 * puts them inside it.
 */
namespace Art;

/// <summary>The pictures that players collect, one line each.</summary>
internal static class Scenes
{
    /// <summary>NAME: PLACE HOUR: PARTS, as Scene explains. Names are the picture names of the rows, or those of fighters.</summary>
    private const string Lines = """
        # the memorial cards, after their poems
        memory_0001: roofs moon: moon 80 126 1.5, lamps 0 206, pigeon -104 8, Oriel reach -28
        memory_0002: kitchen dawn: hearth 128 40, table 10 0, steam 10 96 0.6, plate 10 44, burnt -6 48, burnt 26 48, burnt 10 66 0.9, Becca carry burnt -66 0, Koppe happy o free 78 -6
        memory_0003: bath day: steam 0 176, tubback 0 -6 1.3, Dorgan soak -96 12 0.8, Hatoba soak bare -34 2 0.8, Gaspar soak away 32 4 0.8, Klaas soak 96 24 0.8, tub 0 -6 1.3, pigeon -172 -4 1.2
        memory_0004: cosy rain: close 20 0 1.15, puddle -24, steam 10 96 0.5, Finn carry book happy -24, dog sleepy 70 -10 0.9
        memory_0005: meadow day: cloud 60 170, target 100 50 0.6, tree -98 14 1.6, pillow -66 26 1.1, Hiyori nap -44 -4, weapon-bow 44 -10 1.4
        memory_0006: throne lamp: lantern 46 190, stool 46 0, cushion 46 40, crown 46 52 1.2, Gaspar bare offer free -50
        memory_0007: workshop lamp: close 6 4 1.2, lantern 0 190, tome 40 0 1.2, Morga offer -56, thread -24 70
        memory_0008: library blue: lamps 0 216, ladder -58 0 0.9, Oriel climb -78 34 0.86, Utata drift 60
        memory_0009: meadow blue: skyline 0 12 0.5, post 140 20, Haruma walk moon -34 0 1.1
        memory_0010: street rain: close 6 4 1.12, post -140 20, rain, puddle 90, Yuzuri walk away free 34, Nagi walk canopy -20
        memory_0011: belfry dusk: pigeon -130 110, pigeon -104 134, bell 48 200 1.4, stool -62, Zenma sit free -62
        memory_0012: attic blue: close -4 6 1.2, bed 0 0, Utata lie 0 22 0.8, cover 0 0, dream -40 140
        memory_0013: study dawn: lamps 0 206, candle sleepy 96, Oriel stand closed free -20
        memory_0014: library lamp: lamps 0 206, ladder 40 0 1.1, Oren climb free 30 40, bucket -70
        memory_0015: street rain: rain, post 130 14, puddle -70, dog happy 66 -8 0.9, Nagi canopy -10
        memory_0016: workshop lamp: close 6 4 1.15, lantern 0 190, tome 46 0 1.1, Dorgan offer free -56, thread -26 66
        memory_0017: kitchen fire: hearth 130 40, octopus hurt 74, pow 30 50, Becca strike -50
        memory_0018: nook blue: close 6 0 1.15, armchair -6 0 1.2, Haruma doze free -6 8, candle sleepy 84
        memory_0019: snowfield dawn: sign 86 0 1.1, Finn read map free -24, dog sleepy 30 -10 0.8
        memory_0020: shop dusk: counter 56 0 0.9, crown 56 52, Ceres stand closed free -50
        memory_0021: office dawn: news 0 120, scissors happy 90 0 0.9, Morga reach -30
        memory_0022: records lamp: close 6 4 1.15, Weiss sit free 0 10, desk 0 -6, candle sleepy 54 42 0.7
        memory_0023: border dusk: stool -10 0 1.2, Gaspar sit bare free -10, crown 60 2, dog happy 110 -6 0.8
        memory_0024: street dusk: post -150 10, crab 90 -4 0.8, snail 140 -4 0.8, Yuzuri offer free away 0
        memory_0025: quay blue: lighthouse 120 36 1.6, ship -120 34, Tomari call -10, notes 50 130
        memory_0026: scriptorium moon: moon 70 150 0.7, desk 30 -6, whale 40 44 0.2, Isana cower free -60
        memory_0027: shop lamp: close 0 6 1.15, lantern 0 200, Klaas offer spoon 0 14, counter 0 0
        memory_0028: canteen dawn: table 30 0, plate 30 44, steam 30 80 0.5, Koppe offer happy free -60
        memory_0029: heights day: ladder 0 0 1.2, Totte climb free 0 16, pigeon 70 120
        memory_0030: clockroom dusk: stool -30 0 1.1, Zenma sit free -30, stool 50 0 1.1, pigeon 50 42
        memory_0031: roofs dusk: sun 70 70, news 0 130, Tsugumi hush free -10
        memory_0032: stacks blue: ladder 90 0, owl sleepy 130 0 0.8, Kakesu sneak book -20, pigeon -110 120
        memory_0033: meadow rain: tree 120 14 1.3, rain, puddle 44, Hiyori cast happy -30
        memory_0034: loft lamp: close 4 4 1.12, Hatoba hush happy free -6, pigeon -10 168 1.2, pigeon 76 0 1.1
        memory_0035: forest green: tree 96 20 1.2, marks 0 170, Shiori reach free -26, sparks
        memory_0036: lost lamp: umbrellas 90 0 1.1, gift 30 0 0.9, Azuku bend free -50
        memory_0037: quay dawn: sun 40 70, ship 140 40, Shijima call free -20, bang 60 120
        memory_0038: office lamp: close 6 4 1.1, desk 30 -8, gift 40 40, Koyomi offer handstamp -46
        memory_0039: hall day: candle happy 100, dog happy 140 -4 0.8, Reigi bend -30
        memory_0040: library blue: dream 50 130, owl sleepy 110, Utata drift -10
        memory_0041: canteen lamp: stool -100, stool 104, Dorgan sit happy free -100, Koppe sit free 104, table 0 0 1.2, plate 0 54, rice 0 58, steam 0 100 0.6, Becca call free 40 -6
        memory_0042: quay moon: lighthouse 0 40 1.7, Finn offer map free -84, Tomari stand happy free 80
        memory_0043: attic rain: bucket 0 -6, stool -60, stool 60, Nagi sit canopy -60, Hiyori sit happy free 60
        memory_0044: workshop dusk: tome 0 10 0.9, thread -10 60, Morga offer -80, Dorgan offer free 84
        memory_0045: kitchen lamp: table 0 0 1.1, plate -30 48, plate 20 48, plate 20 55, plate 20 62, Gaspar offer bare free -84, Ceres call bare free 84
        memory_0046: library dusk: lamps 0 216, Shijima hush free -96, Hatoba hush happy free 0, Tomari hush free 92, pigeon 0 150, notes -46 140
        memory_0047: lost day: umbrellas 0 0 1.1, gift 50 0 0.9, Azuku offer free -80, Yuzuri offer free 110
        memory_0048: office moon: desk 0 -6 1.1, scroll 20 44 0.8, Weiss point free -86, Tsugumi cower free 90
        memory_0049: heights lamp: ladder 40 0 1.2, Totte climb free 30 50 0.94, Oren offer free -50, steam -70 60 0.5
        memory_0050: clockroom day: snail 0 -4 0.8, Zenma offer free -84, Koyomi strike handstamp 84
        memory_0051: forest dusk: marks 0 170, tome 0 0 0.9, stool 84 0 1.1, Shiori reach free -84, Haruma sit free 84
        memory_0052: quay storm: whale 60 0 0.62, news -20 130, Isana reach free -90
        memory_0053: roofs moon: moon 90 140, moth 40 40 0.36, plate 0 0, rice 0 4, Oriel reach free -84, Becca offer happy free 100
        memory_0054: hall moon: Reigi bend -100, Utata drift 96, Kakesu sneak book away 6
        memory_0055: street blue: post 0 16, stool -64 0 1.1, Finn sit free -64, pigeon -10 0 1.2, Hatoba hush free 84
        memory_0056: turret moon: marks 0 170, tumble 30 110, stool 70 0 1.1, Totte cower free -70, Shiori read book free 70
        memory_0057: stacks lamp: dust 30 0 2.6, dust 92 0 1.6, Oren offer free -50
        memory_0058: office dawn: gift 0 0, Koyomi offer ticket free -76, stool 80 0 1.1, Haruma sit free 80, sun 0 120 0.6
        memory_0059: library dusk: desk 0 -6 1.2, bookpile 60 46 0.8, Oriel offer handstamp -86, Weiss stand smile free 96
        memory_0060: canteen dusk: stool 4 0 1.3, stool -112, stool 114, Dorgan sit happy free -112 0 0.92, Oriel offer free -56 0 0.92, Becca call free 60 0 0.92, Finn sit free 114 0 0.92

        # the fighters, after what is told of them
        Oriel: study dawn: close 10 4 1.15, Oriel doze 0 10, desk 10 -8, bookpile 46 40 0.7, candle -34 40
        Nagi: stacks rain: bucket -96 -6, Nagi canopy sleepy -8, bucket 84 4, puddle 20
        Dorgan: workshop day: stool -44 0 1.2, Dorgan cower free -44 46 0.9, ant happy 70
        Becca: quay dusk: sun 20 70, ship 150 40, octopus hurt 84, pow 34 70, Becca strike -66
        Haruma: nook snow: close 14 0 1.2, armchair -30 0 1.2, Haruma read book free -30 8, dog sleepy 74 -8
        Finn: snowfield snow: sign 62 0 1.2, Finn offer map o -60, snow
        Ceres: ruz dawn: flags 0 190, target 176 34, candle 20, dog 76 -4, crab 136, Ceres point -76
        Morga: street dusk: news 0 110, scissors 76, Morga offer -50
        Weiss: records lamp: close 8 4 1.15, Weiss sit sharp 0 10, desk 0 -6, scroll 50 -14, candle -44 42
        Gaspar: border rain: rain, Gaspar canopy -46 4, dog 46 8, candle 4 -12 0.9, crab 84 -16 0.9
        Oren: gallery day: dust 60 90, dust 92 20, dust 120 60, Oren strike -40, dust 40 -10
        Yuzuri: canteen dawn: table 0 -2, plate 0 42, rice 0 46, Reigi offer free 92 0 0.9, Yuzuri offer free -78
        Tomari: quay moon: lighthouse 130 36 1.6, ship -130 36, Tomari call -10, notes 50 130
        Isana: scriptorium blue: whale 74 10 0.55, Isana cower -88
        Klaas: shop lamp: close 0 6 1.2, lantern 0 200, Klaas offer spoon 0 14, counter 0 0, gift -54 50
        Koppe: cellar vault: close 4 2 1.15, owl 64, Koppe offer -52
        Totte: heights green: spider 96 0 0.9, ladder -26 0 1.1, Totte climb -48 24 hurt
        Zenma: clockroom dusk: clock happy 90 0 0.9, Zenma reach oilcan -40
        Tsugumi: roofs dawn: sun 90 70, news 0 110, Tsugumi run -20
        Kakesu: study moon: Kakesu sneak book -30, owl sleepy 100 -6
        Hiyori: meadow storm: cloud 0 176 1.8, cloud 150 160 1.6, bolt 10 168, rain, Nagi canopy 120 0 0.9, Hiyori cast happy -64
        Hatoba: loft dawn: close 4 4 1.1, Hatoba hush free -10, pigeon -14 168 1.2, pigeon 70 0 1.2, pigeon 112 -8 1.2
        Shiori: forest green: tree 120 30, marks 0 170, Shiori reach -30, sparks
        Azuku: lost lamp: umbrellas 64 0 1.3, Azuku carry -50
        Shijima: hush lamp: tumble 20 120, owl hurt 100 -4, bang 40 120, Shijima call free -50
        Koyomi: office dusk: snail 74 0 1.3, Koyomi strike handstamp -66
        Reigi: hall moon: pedestal -140 10 1.2, vase -70 80 1.2, Reigi bend away 40
        Utata: clouds storm: moon -130 150, paperfish 76 40 1.9, Utata offer closed free -40

        # the banners of the rows; trades show their fighter
        raid_group_event: street dusk: flags 0 150, clock 56 0 0.84, Becca strike -56
        raid_group_tutorial: cosy lamp: moth 50 10 0.44, Ceres swing -66
        raid_group_moth: roofs moon: moon 100 120 1.1, moth 46 14 0.48, Oriel reach -66 0 0.9
        raid_group_whale: quay blue: whale 50 0 0.56, Tomari cast -80 0 0.94
        raid_group_dragon: stacks fire: embers, dragon 46 0 0.54, Dorgan swing -72 0 0.94
        raid_group_dust: stacks day: golem 60 0 0.74, Oren swing -70 0 0.94, dust -130 20
        raid_group_teams: library lamp: clock 60 0 0.8, Hatoba hush free -70 0 0.94, owl sleepy -150 0 0.7
        home_banner_feast: street dusk: flags 0 150, dog happy 70 -4 0.9, Becca call free -44
        home_banner_tower: turret moon: ladder 56 0 1.1, Azuku climb away free 34 40, Shiori point -74 0 0.94
        home_banner_news: street moon: post 80 14, pigeon 40 0, news 0 130, Oren carry map -36
        home_banner_raid: cosy lamp: chair 6 0 0.64, Dorgan swing -86 0 0.76, Yuzuri strike 98 0 0.76, Oren sit free 6 80 0.66
        home_banner_map: quay dusk: sun 20 70, ship 120 30, Finn offer map o -40
        home_banner_beast: stacks fire: embers, dragon 40 0 0.54, Ceres strike -74 0 0.94
        home_banner_dust: stacks day: dust 110 10, dust 60 -8, Oren swing -40 0 0.94
        home_banner_teams: library lamp: Shijima hush free -90 0 0.94, Tomari call free 60 0 0.94, notes 100 130
        home_banner_words: gallery dusk: scroll 110 0 0.9, Weiss offer -40 0 0.94
        home_banner_lostday: office dusk: snail 110 0 0.9, Koyomi offer handstamp -40 0 0.94
        home_banner_vote: office dusk: gift 96 0 1.1, Gaspar offer free -44
        home_banner_draw: library blue: lamps 0 206, tome 96 0 1.1, Oriel reach -40 0 0.94
        home_banner_slope: snowfield snow: beacon 110 16 0.7, Shijima call free -40 0 0.94, snow
        home_banner_shop: shop lamp: Klaas offer spoon 70 14 0.94, counter 70 0 0.9, lantern -20 190
        home_banner_drawer: nook lamp: desk 80 -6, gift 80 40 0.8, Azuku offer free -40 0 0.94
        home_banner_first: library lamp: lamps 0 206, candle happy 110 0, Oriel offer free -40 0 0.94
        home_banner_guide: study dusk: bookpile 110 0 0.9, Haruma offer book free -40 0 0.94
        home_banner_store: street blue: post 110 14, Finn offer free -40 0 0.94
        home_banner_paper: roofs dusk: news 60 120, Tsugumi call free -40 0 0.94
        home_information_weekdays: office lamp: close 0 4 1.1, desk 0 -8, bookpile -60 40 0.8, Koyomi offer handstamp 40 0, snail 130 0 0.8
        event_0001: street dusk: flags 0 160, post -150 10, Finn carry book -96, table 30 0, bookpile 30 42 0.8, Becca call happy free 120, dog happy -30 -14 0.8
        event_0002: stacks day: dust -140 60, dust 120 20, Dorgan strike -70, dust -10 -12, Oren swing 110
        event_0003: library lamp: lamps 0 206, Shijima offer free -110, notes 90 120, Tomari call happy 90, pigeon 10 -8
        event_0004: gallery dusk: pedestal 0 0, scroll 0 60, Weiss stand -100, Morga offer 100
        event_0005: turret moon: ladder 0 0 1.2, owl 90 0, Totte climb 0 34, Shiori reach -100, marks 0 150
        event_0006: office dusk: desk 20 -8, gift 30 42, Koyomi stand free -70, Gaspar offer free 120, snail -150 -4 0.8
        event_0110: lost lamp: umbrellas 140 0 1, gift 92 0 0.8, Azuku offer free -130, Yuzuri call free 10
        training_camp_0001: cellar vault: candle 50 0 1.5, Weiss stand -44
        training_camp_0002: depot lamp: snail 50 0 1.5, dust 96 -8, Oren strike -64
        training_camp_0003: ruz dawn: flags 0 170, owl 66, Ceres call free -44
        training_camp_0004: quay blue: lighthouse 110 36 1.4, octopus 40 -6 0.9, Tomari offer oilcan -60
        training_camp_0005: forest dusk: marks 0 170, snake 56, Shiori offer free -56
        training_camp_0006: attic blue: candle sleepy 40, candle sleepy 80 -4 0.8, Utata drift -50 10, dream -20 150
        training_camp_0007: kitchen fire: heron 56 0 0.96, plate 4 0, Becca call free -54
        training_camp_0008: heights lamp: ladder -20 0 1.2, spider 96 0 0.84, Totte climb free -44 30
        training_camp_0009: border dawn: golem 60 0 0.76, Ceres call free -56
        code_tower_0001: snowfield snow: beacon 56 16 0.86, Shiori -66, snow
        code_tower_0002: clouds storm: golem 50 0 0.84, Totte cower free -60 0 0.9
        code_tower_0003: cellar vault: moth 60 30 0.4, Shijima call free -60 0 0.9, ladder -140 0 0.9
        code_tower_0004: library lamp: close -10 28 1.3, ladder 86 0, Oriel read free -50 0 0.9, lamps 0 206

        # the main story: what all share, and the four forces
        episode_common: library lamp: close -10 28 1.4, lamps 0 206, ladder 80 0, candle happy 44 40 0.8, Oriel reach free -46
        episode_corvin: street blue: close -10 42 1.4, post 96 14, pigeon 50 116, pigeon -110 120 0.9, news 20 140, Finn run happy -40
        episode_talvor: clockroom lamp: close -4 30 1.4, clock happy 50 10 0.9, Zenma reach oilcan -50
        episode_mireth: quay dusk: close -2 42 1.4, sun 60 80, lighthouse 84 50 1.2, ship -106 60 0.7, Tomari call free -24
        episode_quillon: records lamp: close -14 40 1.4, desk 60 20, bookpile 50 66 0.8, Weiss point -40

        # the chapters: who sets out for what
        chapter_main_0101: roofs moon: moon 120 130 1.1, lamps 0 206, Oriel point -76, Becca call happy free 40
        chapter_main_0102: border dusk: sign -20 0 1.1, Gaspar point -96, dog happy 40 -8 0.9, turtle 110 0 1.1
        chapter_main_0103: quay moon: ship 140 38, octopus 70 0 1.2, news 0 130, Weiss point free -60
        chapter_main_0104: street blue: news 0 140, scissors 80 0 1.2, Morga reach -50
        chapter_main_0105: stacks fire: embers, dragon 66 0 0.5, Oriel strike -84, Dorgan cower free -150
        chapter_main_0201: street moon: post 110 14, pigeon 30 0 1.3, news 40 130, Finn run happy -60
        chapter_main_0202: clockroom dusk: clock 80 0 0.86, Zenma reach oilcan -60
        chapter_main_0203: quay moon: lighthouse 70 40 1.6, Tomari point free -60
        chapter_main_0204: records lamp: desk 50 -6, scroll 50 44 0.8, candle 96 42 0.6, Weiss point free -60
        chapter_main_0205: quay blue: lighthouse 120 40 1.3, ship 20 40 0.7, Tomari call -70
        chapter_main_0303: quay storm: ship 70 34 1.4, paperfish -130 30, Tomari cower free -50
        chapter_main_0305: quay dawn: sun -20 70, bookstand 76 0 1.1, Oriel offer handstamp -60
        chapter_sub_3101_01: library blue: candle sleepy 50 0 1.2, Oriel point free -50, Becca sit free 120
        chapter_sub_3231_01: forest dusk: marks 0 170, sign 70 0 1.1, Finn offer map free -50
        chapter_sub_3231_02: street moon: post 70 14, pigeon 30 -6 1.2, Finn offer free -50
        chapter_sub_3311_01: kitchen lamp: table 40 0 1.1, rice 4 46, rice 40 46, rice 76 46, Becca offer happy free -70
        chapter_sub_3232_01: library rain: bucket 90 -4, puddle 40, stool -30, Nagi read book free -30
        chapter_sub_3312_01: workshop lamp: tome 56 0 1.1, Dorgan reach free -60
        chapter_sub_3242_01: forest green: marks 0 170, tree 110 14 1.1, Haruma reach free -40
        chapter_sub_3332_01: shop dusk: counter 60 0 0.9, crown 60 52, Ceres reach free -50
        chapter_sub_3302_01: office dawn: news 0 120, scissors happy 80 0 1.1, Morga offer free -50
        chapter_sub_3313_01: records lamp: close 0 4 1.1, Weiss sit free -20 10, desk -20 -6, candle 40 42 0.7
        chapter_sub_3416_01: loft lamp: cushion 40 0 1.4, pigeon 40 12 1.3, Shijima hush free -50

        # the kinds of quests
        quest_main: roofs moon: moon 70 150 1.3, lamps 0 216, pigeon 70 0, Oriel reach free -10
        quest_kizuna: canteen lamp: close 0 20 1.15, table 0 0, plate 0 42, rice 0 46, steam 0 80 0.6, Becca offer happy free -74, Dorgan sit happy free 80
        quest_raid: stacks fire: close 0 16 1.1, embers, chair 40 0 0.9, Dorgan swing -76 0 0.86, Yuzuri strike 128 0 0.8
        quest_free: heights dawn: close 0 20 1.15, sign 66 0 1.1, Finn offer map free -46, dog happy 110 -8 0.8
        quest_score: library lamp: close 0 20 1.15, Shijima call free -66, Tomari call happy free 66, notes 0 150, bang 0 110
        quest_event: street dusk: close 0 20 1.15, flags 0 180, Becca call happy free -56, dog happy 20 -10 0.9, Koppe offer happy free 96
        quest_slope: cellar blue: close 0 20 1.1, ladder 56 0 1.2, sign -104 0 0.9, Totte climb free 38 34, moth -30 120 0.3

        # the doors of events; towers show themselves
        btn_raid: stacks fire: embers, chair 30 0 0.92, Dorgan swing -76 0 0.8
        btn_pvp: hush fire: Ceres strike -62 0 0.9, Dorgan swing 66 0 0.9, bang 4 120
        btn_damage_ranking: scriptorium blue: octopus 34 0 1.1, puddle -40 4, bucket -64 0 1.1
        btn_gacha: street dusk: lottery 26 0 1, Haruma call free -64 0 0.74
        btn_shop: shop lamp: Klaas offer spoon 20 14 0.92, counter 10 0, gift -50 50, coin 84 50
        btn_event_change: street moon: sign 10 0 1.1, pigeon 46 0
        btn_team_left: hush blue: banner-quiet 62 178 0.9, Shijima hush free -44 0 0.94, owl sleepy 50 0 0.9
        btn_team_right: street dusk: banner-lively 0 178 0.9, Becca call free -56, Tomari call happy 56, notes 0 170, dog happy 104 -14
        clan_period_01: lost lamp: bucket -40 0 1.1, broom 44 10 2, Utata offer free -104, Koyomi point 104
        clan_period_02: stacks day: ladder 0 0 1.1, Totte climb -22 34 0.9, dust 70 -6 1.3, dust 110 60, Dorgan swing -110
        clan_period_03: hall dawn: dust 4 0 1.1, Oren bend away -70, Becca call happy free 74, steam 0 120 0.6
        btn_vote: study lamp: ballot 0 0 1.1, Yuzuri offer free -104, Finn reach free 104

        # the tips that are seen while one waits
        tips_0003: canteen lamp: counter 60 0 0.9, rice 60 42 1.1, Oriel reach free round -40 0 0.66, candle 136 0 0.8
        tips_0004: border day: crab sharp 112 0 0.95, pow 56 34 0.8, Dorgan cower 10 0 0.68, Weiss point -62 0 0.66, Yuzuri call happy free -122 0 0.64, notes -150 96 0.7
        tips_0026: hall lamp: flags 0 190, Oriel point free -128 0 0.66, Nagi stand happy -34 0 0.66, Dorgan stand happy 30 0 0.66, Yuzuri call happy free 94 0 0.64
        tips_0027: border day: crab sharp 128 0 0.9, Dorgan cower 40 0 0.68, heal 40 88 0.9, Yuzuri offer happy free -44 0 0.66
        tips_0028: meadow storm: crab hurt 104 0 0.95, bolt 96 130 0.9, cloud 96 160 1.3, Hiyori cast happy -50 0 0.7
        tips_0029: heights dawn: ladder 70 0 0.72, Finn climb free 60 34 0.66, Totte call happy free -50 0 0.66
        tips_scoreattack_01: gallery dusk: crab hurt 110 0 1.1, pow 60 40 0.8, Becca strike 20 0 0.66, Yuzuri call happy free -70 0 0.64, flags 0 120 0.8
        tips_scoreattack_02: gallery dusk: flags 0 120 0.8, ladder 0 0 0.62, Totte climb free 0 20 0.62, Weiss call happy free -110 0 0.64, Morga offer 110 0 0.64
        tips_scoreattack_03: shop dusk: counter 60 0 0.66, crown 60 34 0.8, Klaas offer free 110 0 0.62, Ceres reach free -40 0 0.64
        tips_raid_0010: border day: crab sharp 112 0 1.15, pow 50 40 0.8, Dorgan point 6 0 0.66, Weiss call happy free -58 0 0.64, Yuzuri call happy free -118 0 0.64
        tips_0007: hush lamp: owl 120 0 0.7, Tomari call free -34 0 0.72, muted 24 84 0.9, candle -136 0 0.9
        tips_0008: canteen day: poison -14 58 0.76, Totte cower free -78 0 0.72, Yuzuri offer free 104 14 0.66, heal 42 66 1.1, counter 100 -4 0.66
        tips_0011: stacks lamp: candle hurt 92 0 1.05, pow 50 52 0.8, Nagi strike -50 0 0.74, puddle 84 -4
        tips_0012: records lamp: desk 40 -8, scroll 40 48 0.9, crab sharp 126 6 0.66, Weiss point free -66 0 0.7
        tips_0022: workshop lamp: owl hurt 100 0 0.8, pow 56 40 0.8, Dorgan strike -46 0 0.7
        tips_0015: library lamp: lamps 0 206, Finn offer book free -70 0 0.64, Finn call happy free 70 0 0.64, sparks
        tips_0016: cellar fire: table 60 0, burnt 44 46 1.2, burnt 76 46 1.2, steam 60 80 0.4, Dorgan stand happy -60 0 0.7
        tips_0020: heights dawn: sign 96 0 0.8, Finn offer map free -56 0 0.64, dog happy 20 -6 0.7

        # the navigator's lessons: the upper half is for signs and numbers
        lesson_name: library lamp: lamps 0 206, candle happy 172 0 0.8, Oriel offer free happy -166 0 0.72
        lesson_attributes: study blue: Oriel point free -150 0 0.66
        lesson_party: hall dawn: flags 0 190
        lesson_shop: shop lamp: Klaas offer spoon -96 16 0.74, counter -96 0 0.72, coin -60 46 0.7
        lesson_room: cosy lamp: armchair -158 0 0.84
        lesson_raid: stacks fire: embers
        lesson_beasts: clouds dusk: cloud -60 40 0.8
        lesson_smithy: workshop lamp: Dorgan offer free happy -92 0 0.68, table 24 0 0.84, weapon-sword -10 40 1.1, weapon-sword 50 42 1.4, Morga reach free round 136 0 0.68
        lesson_mission: study lamp: Oriel reach free happy -60 0 0.68, gift 66 10 1.5, armchair 110 0 0.84
        lesson_book: library lamp: Finn carry book happy -158 0 0.72, stool 128 0 0.8, candle happy 128 32 0.7, feather 164 74 1.1
        lesson_skill: gallery dusk: Weiss point -110 0 0.68, target 16 0 1, Yuzuri call happy free 124 0 0.68
        lesson_weapon: workshop lamp: Becca offer free happy -84 0 0.68, weapon-pan -20 42 1.2, Hiyori offer free round 52 0 0.68, weapon-bow 112 16 1.2
        lesson_drill: border dawn: target 176 0 0.6
        """;

    /// <summary>
    /// Only the first ": " is cut here, so the second is left for Read: memory_0004 becomes that
    /// name and "cosy rain: close 20 0 1.15, ...", then Set "cosy", Hour "rain" and the parts. The
    /// test for an empty line must come before line[0], which would throw on it. A name used twice
    /// throws in ToDictionary, and fighters share the table with rows. Each entry needs place and
    /// hour: without them Read would turn to Named, which needs All while it is still being built,
    /// so an entry cannot borrow another's picture by name.
    /// </summary>
    public static readonly Dictionary<string, Scene> All = Lines
        .Split('\n')
        .Where(line => line != "" && line[0] != '#')
        .Select(line => line.Split(": ", 2))
        .ToDictionary(line => line[0], line => Read(line[1]));

    /// <summary>
    /// The strict way in: a missing name stops with a message that says which line to add and
    /// where. Read comes here with any text that does not split into exactly two pieces at ": ", so
    /// Read("memory_0001") returns the Scene already in All. Of comes here after its own lookup
    /// fails: a row without a line, told of Oriel, shows "study dawn" with Oriel dozing at the
    /// desk. For that, every fighter passed to Of without a row line needs an entry under its Latin
    /// name, spelt the same, capitals included.
    /// </summary>
    public static Scene Named(string name) =>
        All.GetValueOrDefault(name) ?? throw new KeyNotFoundException($"src/Art/Scenes/Scenes.cs has no line '{name}'");

    /// <summary>The name of a picture, or a line like theirs without one.</summary>
    public static Scene Read(string line) =>
        line.Split(": ") is [var where, var parts] ? new(where.Split(' ')[0], where.Split(' ')[1], parts) : Named(line);

    /// <summary>The picture of a row. Until it has a line of its own, it shows the fighter it speaks of.</summary>
    public static Scene Of(string row, Fighter who) => All.GetValueOrDefault(row) ?? Named(who.Latin);
}
