/// <summary>The names of all effects and voices, for the sound test: each leads to a file by the patterns of <c>content/sound/names.json</c>.</summary>
public static class SEName
{
    /// <summary>
    /// Each constant here has to appear twice: once as a declaration and once as an element of the
    /// names array at the end of the class. The compiler checks only one direction. Removing or
    /// renaming a constant that the array still lists breaks the build, but a new constant left out
    /// of the array compiles quietly and is then absent for code that walks the array. Add both in
    /// the same place in the order, since the two lists run in parallel.
    /// </summary>
    public const string se_battleunit_1013_attack = "se_battleunit_1013_attack";
    /// <summary>
    /// Because these are const, the compiler copies the text into the code that uses it. An
    /// assembly built against this class keeps the old text after a value is changed here, until
    /// that assembly is built again. The array elements are constant expressions too, so they do
    /// not depend on the order in which static fields are initialised.
    /// </summary>
    public const string se_battleunit_1014_attack = "se_battleunit_1014_attack";
    public const string se_battleunit_1015_attack = "se_battleunit_1015_attack";
    public const string se_battleunit_1016_attack = "se_battleunit_1016_attack";
    public const string se_battleunit_1017_attack = "se_battleunit_1017_attack";
    public const string se_battleunit_1018_attack = "se_battleunit_1018_attack";
    public const string se_battleunit_1019_attack = "se_battleunit_1019_attack";
    public const string se_battleunit_1020_attack = "se_battleunit_1020_attack";
    public const string se_battleunit_1021_attack = "se_battleunit_1021_attack";
    public const string se_battleunit_1022_attack = "se_battleunit_1022_attack";
    public const string se_battleunit_1023_attack = "se_battleunit_1023_attack";
    public const string se_battleunit_1024_attack = "se_battleunit_1024_attack";
    public const string se_battleunit_1025_attack = "se_battleunit_1025_attack";
    public const string se_battleunit_1026_attack = "se_battleunit_1026_attack";
    public const string se_battleunit_1027_attack = "se_battleunit_1027_attack";
    public const string se_battleunit_1028_attack = "se_battleunit_1028_attack";
    public const string se_battleunit_1029_attack = "se_battleunit_1029_attack";
    public const string se_battleunit_1030_attack = "se_battleunit_1030_attack";
    public const string se_battleunit_1031_attack = "se_battleunit_1031_attack";
    public const string se_battleunit_1032_attack = "se_battleunit_1032_attack";
    public const string se_battleunit_1033_attack = "se_battleunit_1033_attack";
    public const string se_battleunit_1034_attack = "se_battleunit_1034_attack";
    public const string se_battleunit_1035_attack = "se_battleunit_1035_attack";
    public const string se_battleunit_1036_attack = "se_battleunit_1036_attack";
    public const string se_battleunit_1037_attack = "se_battleunit_1037_attack";
    public const string se_battleunit_1038_attack = "se_battleunit_1038_attack";
    /// <summary>
    /// The 1xxx run of se_battleunit names covers 1013 to 1039 without a gap, 27 names in all. The
    /// se_chip names with plain four-digit numbers stop at 1038, so building a chip name from the
    /// number 1039 gives a string that is not declared here.
    /// </summary>
    public const string se_battleunit_1039_attack = "se_battleunit_1039_attack";
    /// <summary>
    /// The numbers jump from 1039 to 2001, so the se_battleunit names can't be produced by counting
    /// from the first to the last. The runs are 1013 to 1039, 2001 to 2019, 3001 to 3026, 4001 to
    /// 4009 and 5001 to 5004, which makes 27 + 19 + 26 + 9 + 4 = 85 names.
    /// </summary>
    public const string se_battleunit_2001_attack = "se_battleunit_2001_attack";
    public const string se_battleunit_2002_attack = "se_battleunit_2002_attack";
    public const string se_battleunit_2003_attack = "se_battleunit_2003_attack";
    public const string se_battleunit_2004_attack = "se_battleunit_2004_attack";
    public const string se_battleunit_2005_attack = "se_battleunit_2005_attack";
    public const string se_battleunit_2006_attack = "se_battleunit_2006_attack";
    public const string se_battleunit_2007_attack = "se_battleunit_2007_attack";
    public const string se_battleunit_2008_attack = "se_battleunit_2008_attack";
    public const string se_battleunit_2009_attack = "se_battleunit_2009_attack";
    public const string se_battleunit_2010_attack = "se_battleunit_2010_attack";
    public const string se_battleunit_2011_attack = "se_battleunit_2011_attack";
    public const string se_battleunit_2012_attack = "se_battleunit_2012_attack";
    public const string se_battleunit_2013_attack = "se_battleunit_2013_attack";
    public const string se_battleunit_2014_attack = "se_battleunit_2014_attack";
    public const string se_battleunit_2015_attack = "se_battleunit_2015_attack";
    public const string se_battleunit_2016_attack = "se_battleunit_2016_attack";
    public const string se_battleunit_2017_attack = "se_battleunit_2017_attack";
    public const string se_battleunit_2018_attack = "se_battleunit_2018_attack";
    /// <summary>
    /// 2019 closes the 2xxx run. A name numbered 2020 would go directly below this one, ahead of
    /// 3001, in both the declarations and the array.
    /// </summary>
    public const string se_battleunit_2019_attack = "se_battleunit_2019_attack";
    /// <summary>
    /// Ordinal order agrees with numeric order in this group only because the numbers are all four
    /// digits wide. A five-digit number such as 10000 would sort by its first characters and land
    /// before 1013, not after 5004, since its second digit equals that of 1013 and its third is 0
    /// against 1.
    /// </summary>
    public const string se_battleunit_3001_attack = "se_battleunit_3001_attack";
    public const string se_battleunit_3002_attack = "se_battleunit_3002_attack";
    public const string se_battleunit_3003_attack = "se_battleunit_3003_attack";
    public const string se_battleunit_3004_attack = "se_battleunit_3004_attack";
    public const string se_battleunit_3005_attack = "se_battleunit_3005_attack";
    public const string se_battleunit_3006_attack = "se_battleunit_3006_attack";
    public const string se_battleunit_3007_attack = "se_battleunit_3007_attack";
    public const string se_battleunit_3008_attack = "se_battleunit_3008_attack";
    public const string se_battleunit_3009_attack = "se_battleunit_3009_attack";
    public const string se_battleunit_3010_attack = "se_battleunit_3010_attack";
    public const string se_battleunit_3011_attack = "se_battleunit_3011_attack";
    public const string se_battleunit_3012_attack = "se_battleunit_3012_attack";
    public const string se_battleunit_3013_attack = "se_battleunit_3013_attack";
    public const string se_battleunit_3014_attack = "se_battleunit_3014_attack";
    public const string se_battleunit_3015_attack = "se_battleunit_3015_attack";
    public const string se_battleunit_3016_attack = "se_battleunit_3016_attack";
    public const string se_battleunit_3017_attack = "se_battleunit_3017_attack";
    public const string se_battleunit_3018_attack = "se_battleunit_3018_attack";
    public const string se_battleunit_3019_attack = "se_battleunit_3019_attack";
    public const string se_battleunit_3020_attack = "se_battleunit_3020_attack";
    public const string se_battleunit_3021_attack = "se_battleunit_3021_attack";
    public const string se_battleunit_3022_attack = "se_battleunit_3022_attack";
    public const string se_battleunit_3023_attack = "se_battleunit_3023_attack";
    public const string se_battleunit_3024_attack = "se_battleunit_3024_attack";
    public const string se_battleunit_3025_attack = "se_battleunit_3025_attack";
    public const string se_battleunit_3026_attack = "se_battleunit_3026_attack";
    /// <summary>
    /// The 4xxx run is short, 4001 to 4009. Its last digits reach 9, yet a following 4010 would
    /// still sort correctly after 4009, because the third digit 1 is greater than 0 and the width
    /// stays at four.
    /// </summary>
    public const string se_battleunit_4001_attack = "se_battleunit_4001_attack";
    public const string se_battleunit_4002_attack = "se_battleunit_4002_attack";
    public const string se_battleunit_4003_attack = "se_battleunit_4003_attack";
    public const string se_battleunit_4004_attack = "se_battleunit_4004_attack";
    public const string se_battleunit_4005_attack = "se_battleunit_4005_attack";
    public const string se_battleunit_4006_attack = "se_battleunit_4006_attack";
    public const string se_battleunit_4007_attack = "se_battleunit_4007_attack";
    public const string se_battleunit_4008_attack = "se_battleunit_4008_attack";
    public const string se_battleunit_4009_attack = "se_battleunit_4009_attack";
    /// <summary>
    /// Only 5001 to 5004 exist in this run, and they end the se_battleunit group. The next group
    /// starts with se_chip, which follows because the letter c comes after b.
    /// </summary>
    public const string se_battleunit_5001_attack = "se_battleunit_5001_attack";
    public const string se_battleunit_5002_attack = "se_battleunit_5002_attack";
    public const string se_battleunit_5003_attack = "se_battleunit_5003_attack";
    public const string se_battleunit_5004_attack = "se_battleunit_5004_attack";
    /// <summary>
    /// From 1001 to 1027 the se_chip names come in pairs, one ending in attack and one in magic.
    /// The attack name stands first in each pair because a sorts before m. Unlike the se_battleunit
    /// names, this group starts at 1001, so the numbers 1001 to 1012 occur here but not there.
    /// </summary>
    public const string se_chip_1001_attack = "se_chip_1001_attack";
    public const string se_chip_1001_magic = "se_chip_1001_magic";
    public const string se_chip_1002_attack = "se_chip_1002_attack";
    public const string se_chip_1002_magic = "se_chip_1002_magic";
    public const string se_chip_1003_attack = "se_chip_1003_attack";
    public const string se_chip_1003_magic = "se_chip_1003_magic";
    public const string se_chip_1004_attack = "se_chip_1004_attack";
    public const string se_chip_1004_magic = "se_chip_1004_magic";
    /// <summary>
    /// For 1005 to 1010 a further part, 1 or 2, stands between the number and the ending, so each
    /// of these numbers has four names instead of two. A name built as number plus ending, such as
    /// se_chip_1005_attack, is not declared; the extra part has to be supplied.
    /// </summary>
    public const string se_chip_1005_1_attack = "se_chip_1005_1_attack";
    public const string se_chip_1005_1_magic = "se_chip_1005_1_magic";
    /// <summary>
    /// The order within a number is decided by the extra part first and the ending second:
    /// 1_attack, 1_magic, 2_attack, 2_magic. Sorting by ending first would place 2_attack ahead of
    /// 1_magic and break the ordinal order that the array promises.
    /// </summary>
    public const string se_chip_1005_2_attack = "se_chip_1005_2_attack";
    public const string se_chip_1005_2_magic = "se_chip_1005_2_magic";
    public const string se_chip_1006_1_attack = "se_chip_1006_1_attack";
    public const string se_chip_1006_1_magic = "se_chip_1006_1_magic";
    public const string se_chip_1006_2_attack = "se_chip_1006_2_attack";
    public const string se_chip_1006_2_magic = "se_chip_1006_2_magic";
    public const string se_chip_1007_1_attack = "se_chip_1007_1_attack";
    public const string se_chip_1007_1_magic = "se_chip_1007_1_magic";
    public const string se_chip_1007_2_attack = "se_chip_1007_2_attack";
    public const string se_chip_1007_2_magic = "se_chip_1007_2_magic";
    public const string se_chip_1008_1_attack = "se_chip_1008_1_attack";
    public const string se_chip_1008_1_magic = "se_chip_1008_1_magic";
    public const string se_chip_1008_2_attack = "se_chip_1008_2_attack";
    public const string se_chip_1008_2_magic = "se_chip_1008_2_magic";
    public const string se_chip_1009_1_attack = "se_chip_1009_1_attack";
    public const string se_chip_1009_1_magic = "se_chip_1009_1_magic";
    public const string se_chip_1009_2_attack = "se_chip_1009_2_attack";
    public const string se_chip_1009_2_magic = "se_chip_1009_2_magic";
    /// <summary>
    /// 1010 is the last number with the extra 1 or 2. The six numbers 1005 to 1010 give 6 × 4 = 24
    /// names, and code that derives names from a number has to treat this range apart from the
    /// numbers on both sides of it.
    /// </summary>
    public const string se_chip_1010_1_attack = "se_chip_1010_1_attack";
    public const string se_chip_1010_1_magic = "se_chip_1010_1_magic";
    public const string se_chip_1010_2_attack = "se_chip_1010_2_attack";
    public const string se_chip_1010_2_magic = "se_chip_1010_2_magic";
    /// <summary>
    /// From 1011 on the names return to the plain form of number plus ending, still with an attack
    /// and a magic name for each number. This second paired range runs to 1027 and holds 17 × 2 =
    /// 34 names.
    /// </summary>
    public const string se_chip_1011_attack = "se_chip_1011_attack";
    public const string se_chip_1011_magic = "se_chip_1011_magic";
    public const string se_chip_1012_attack = "se_chip_1012_attack";
    public const string se_chip_1012_magic = "se_chip_1012_magic";
    /// <summary>
    /// 1013 is the first number that occurs both in a se_chip name and in a se_battleunit name. The
    /// shared range is 1013 to 1038; the prefix alone keeps the two names apart, so a number is not
    /// enough to identify a sound.
    /// </summary>
    public const string se_chip_1013_attack = "se_chip_1013_attack";
    public const string se_chip_1013_magic = "se_chip_1013_magic";
    public const string se_chip_1014_attack = "se_chip_1014_attack";
    public const string se_chip_1014_magic = "se_chip_1014_magic";
    public const string se_chip_1015_attack = "se_chip_1015_attack";
    public const string se_chip_1015_magic = "se_chip_1015_magic";
    public const string se_chip_1016_attack = "se_chip_1016_attack";
    public const string se_chip_1016_magic = "se_chip_1016_magic";
    public const string se_chip_1017_attack = "se_chip_1017_attack";
    public const string se_chip_1017_magic = "se_chip_1017_magic";
    public const string se_chip_1018_attack = "se_chip_1018_attack";
    public const string se_chip_1018_magic = "se_chip_1018_magic";
    public const string se_chip_1019_attack = "se_chip_1019_attack";
    public const string se_chip_1019_magic = "se_chip_1019_magic";
    public const string se_chip_1020_attack = "se_chip_1020_attack";
    public const string se_chip_1020_magic = "se_chip_1020_magic";
    public const string se_chip_1021_attack = "se_chip_1021_attack";
    public const string se_chip_1021_magic = "se_chip_1021_magic";
    public const string se_chip_1022_attack = "se_chip_1022_attack";
    public const string se_chip_1022_magic = "se_chip_1022_magic";
    public const string se_chip_1023_attack = "se_chip_1023_attack";
    public const string se_chip_1023_magic = "se_chip_1023_magic";
    public const string se_chip_1024_attack = "se_chip_1024_attack";
    public const string se_chip_1024_magic = "se_chip_1024_magic";
    public const string se_chip_1025_attack = "se_chip_1025_attack";
    public const string se_chip_1025_magic = "se_chip_1025_magic";
    public const string se_chip_1026_attack = "se_chip_1026_attack";
    public const string se_chip_1026_magic = "se_chip_1026_magic";
    public const string se_chip_1027_attack = "se_chip_1027_attack";
    /// <summary>
    /// This is the last se_chip name with the magic ending. Code that asks for the magic name of
    /// 1028 or any higher chip number would form a string that does not occur in this class.
    /// </summary>
    public const string se_chip_1027_magic = "se_chip_1027_magic";
    /// <summary>
    /// From 1028 to 1038 there is an attack name only. The ending is still part of the text, so
    /// these names keep the same shape as the earlier ones and can be split at the underscores in
    /// the same way.
    /// </summary>
    public const string se_chip_1028_attack = "se_chip_1028_attack";
    public const string se_chip_1029_attack = "se_chip_1029_attack";
    public const string se_chip_1030_attack = "se_chip_1030_attack";
    public const string se_chip_1031_attack = "se_chip_1031_attack";
    public const string se_chip_1032_attack = "se_chip_1032_attack";
    public const string se_chip_1033_attack = "se_chip_1033_attack";
    public const string se_chip_1034_attack = "se_chip_1034_attack";
    public const string se_chip_1035_attack = "se_chip_1035_attack";
    public const string se_chip_1036_attack = "se_chip_1036_attack";
    public const string se_chip_1037_attack = "se_chip_1037_attack";
    public const string se_chip_1038_attack = "se_chip_1038_attack";
    /// <summary>
    /// These numbers have five digits: a 9 in front of 1013 to 1033. They sort after the four-digit
    /// ones because the comparison is made at the first digit, where 9 is greater than 1, and not
    /// because the number is larger.
    /// </summary>
    public const string se_chip_91013_attack = "se_chip_91013_attack";
    public const string se_chip_91014_attack = "se_chip_91014_attack";
    public const string se_chip_91015_attack = "se_chip_91015_attack";
    public const string se_chip_91016_attack = "se_chip_91016_attack";
    public const string se_chip_91017_attack = "se_chip_91017_attack";
    public const string se_chip_91018_attack = "se_chip_91018_attack";
    public const string se_chip_91019_attack = "se_chip_91019_attack";
    public const string se_chip_91020_attack = "se_chip_91020_attack";
    public const string se_chip_91021_attack = "se_chip_91021_attack";
    public const string se_chip_91022_attack = "se_chip_91022_attack";
    public const string se_chip_91023_attack = "se_chip_91023_attack";
    public const string se_chip_91024_attack = "se_chip_91024_attack";
    public const string se_chip_91025_attack = "se_chip_91025_attack";
    public const string se_chip_91026_attack = "se_chip_91026_attack";
    public const string se_chip_91027_attack = "se_chip_91027_attack";
    public const string se_chip_91028_attack = "se_chip_91028_attack";
    public const string se_chip_91029_attack = "se_chip_91029_attack";
    public const string se_chip_91030_attack = "se_chip_91030_attack";
    public const string se_chip_91031_attack = "se_chip_91031_attack";
    public const string se_chip_91032_attack = "se_chip_91032_attack";
    /// <summary>
    /// The run with the leading 9 ends at 91033, while the four-digit run goes on to 1038. Putting
    /// a 9 in front of 1034 to 1038 therefore gives strings that are not declared. With this run
    /// the se_chip group comes to 8 + 24 + 34 + 11 + 21 = 98 names.
    /// </summary>
    public const string se_chip_91033_attack = "se_chip_91033_attack";
    public const string se_ef_Icicle = "se_ef_Icicle";
    /// <summary>
    /// The se_ef names carry no number scheme: what follows the prefix is a word, sometimes with a
    /// further part. There is no rule to generate them from, so the constants are the only list of
    /// the valid spellings in this class.
    /// </summary>
    public const string se_ef_absorb = "se_ef_absorb";
    public const string se_ef_acid = "se_ef_acid";
    public const string se_ef_air = "se_ef_air";
    public const string se_ef_anchor = "se_ef_anchor";
    /// <summary>
    /// A name that is the beginning of another sorts first, so se_ef_arrow precedes
    /// se_ef_arrow_rain. A lookup by StartsWith on the shorter one also matches the longer one; use
    /// equality when exactly one name is meant.
    /// </summary>
    public const string se_ef_arrow = "se_ef_arrow";
    public const string se_ef_arrow_rain = "se_ef_arrow_rain";
    public const string se_ef_ash = "se_ef_ash";
    /// <summary>
    /// Here the value is not the same as the identifier: the text has a space between assasin and
    /// edge, which a C# identifier can't contain. Code that takes the name from nameof or from
    /// reflection over field names gets a different string from the one stored here. Use the
    /// constant's value, and keep the space when editing or when copying the text elsewhere.
    /// </summary>
    public const string se_ef_assasinedge = "se_ef_assasin edge";
    /// <summary>
    /// The preceding name keeps its place with or without its space: it is compared with se_ef_ash
    /// at h against s, and with this name at s against u. Both are decided before the space is
    /// reached.
    /// </summary>
    public const string se_ef_aura = "se_ef_aura";
    public const string se_ef_axe = "se_ef_axe";
    public const string se_ef_bark = "se_ef_bark";
    public const string se_ef_barrage = "se_ef_barrage";
    public const string se_ef_barrier = "se_ef_barrier";
    /// <summary>
    /// The ending bell occurs again under the se_ev prefix, and so do book, bubble, candle, fire,
    /// glass, page, quill, rain and silence. The two names of such a pair are separate entries, so
    /// stripping the prefix to get a key or a label makes them collide.
    /// </summary>
    public const string se_ef_bell = "se_ef_bell";
    public const string se_ef_bite = "se_ef_bite";
    public const string se_ef_blade = "se_ef_blade";
    public const string se_ef_blast = "se_ef_blast";
    public const string se_ef_blaze = "se_ef_blaze";
    public const string se_ef_blessing = "se_ef_blessing";
    public const string se_ef_blink = "se_ef_blink";
    public const string se_ef_blizzard = "se_ef_blizzard";
    public const string se_ef_bloom = "se_ef_bloom";
    public const string se_ef_bolt = "se_ef_bolt";
    public const string se_ef_bomb = "se_ef_bomb";
    public const string se_ef_bone = "se_ef_bone";
    public const string se_ef_book = "se_ef_book";
    public const string se_ef_boost = "se_ef_boost";
    public const string se_ef_break = "se_ef_break";
    public const string se_ef_breath = "se_ef_breath";
    public const string se_ef_breeze = "se_ef_breeze";
    public const string se_ef_bubble = "se_ef_bubble";
    public const string se_ef_burst = "se_ef_burst";
    public const string se_ef_candle = "se_ef_candle";
    public const string se_ef_chain = "se_ef_chain";
    public const string se_ef_charge = "se_ef_charge";
    public const string se_ef_chill = "se_ef_chill";
    public const string se_ef_chime = "se_ef_chime";
    public const string se_ef_claw = "se_ef_claw";
    public const string se_ef_cloud = "se_ef_cloud";
    public const string se_ef_comet = "se_ef_comet";
    /// <summary>
    /// se_ef_corvin is also the beginning of the next name, so it comes first and a prefix match on
    /// it finds both. The same shape returns with mireth and mirethstrike, quillon and
    /// quillonblade, and talvor and talvorhell.
    /// </summary>
    public const string se_ef_corvin = "se_ef_corvin";
    public const string se_ef_corvinarrow = "se_ef_corvinarrow";
    public const string se_ef_crack = "se_ef_crack";
    public const string se_ef_crash = "se_ef_crash";
    public const string se_ef_cross = "se_ef_cross";
    public const string se_ef_crown = "se_ef_crown";
    public const string se_ef_crush = "se_ef_crush";
    public const string se_ef_curse = "se_ef_curse";
    public const string se_ef_cyclone = "se_ef_cyclone";
    public const string se_ef_dagger = "se_ef_dagger";
    public const string se_ef_dark = "se_ef_dark";
    public const string se_ef_dash = "se_ef_dash";
    public const string se_ef_dawn = "se_ef_dawn";
    public const string se_ef_drain = "se_ef_drain";
    public const string se_ef_dream = "se_ef_dream";
    public const string se_ef_drill = "se_ef_drill";
    public const string se_ef_drop = "se_ef_drop";
    public const string se_ef_dust = "se_ef_dust";
    /// <summary>
    /// The names with e_ after the prefix form a block of 22 in front of se_ef_earth, because the
    /// underscore (0x5F) is below the lower-case letters (0x61 and up). An ordinal comparison that
    /// ignores case folds to capitals, which are below the underscore, and would move the whole
    /// block behind se_ef_evil.
    /// </summary>
    public const string se_ef_e_blow1 = "se_ef_e_blow1";
    public const string se_ef_e_blow2 = "se_ef_e_blow2";
    /// <summary>
    /// The third name of this set ends in w instead of a digit. Digits have lower codes than
    /// letters, so the order is blow1, blow2, bloww. Claw and thrust have the same three endings,
    /// while the other stems in this block do not have the w form.
    /// </summary>
    public const string se_ef_e_bloww = "se_ef_e_bloww";
    public const string se_ef_e_claw1 = "se_ef_e_claw1";
    public const string se_ef_e_claw2 = "se_ef_e_claw2";
    public const string se_ef_e_claww = "se_ef_e_claww";
    /// <summary>
    /// This is the one name in the e_ block with neither a digit nor a w at its end. Appending a 1,
    /// as works for its neighbours, gives a string that is not declared.
    /// </summary>
    public const string se_ef_e_confu = "se_ef_e_confu";
    /// <summary>
    /// Dark, fire, holy, water and wind each have exactly the endings 1 and 2. Code that builds a
    /// name from stem and digit can use both digits for these five, and for blow, claw and thrust
    /// as well.
    /// </summary>
    public const string se_ef_e_dark1 = "se_ef_e_dark1";
    public const string se_ef_e_dark2 = "se_ef_e_dark2";
    public const string se_ef_e_fire1 = "se_ef_e_fire1";
    public const string se_ef_e_fire2 = "se_ef_e_fire2";
    public const string se_ef_e_holy1 = "se_ef_e_holy1";
    public const string se_ef_e_holy2 = "se_ef_e_holy2";
    /// <summary>
    /// Poison and tackle have the ending 1 only, so a name formed with 2 for either of them is not
    /// in the list. se_ef_poison, without e_ and without a digit, is a separate entry further down.
    /// </summary>
    public const string se_ef_e_poison1 = "se_ef_e_poison1";
    public const string se_ef_e_tackle1 = "se_ef_e_tackle1";
    public const string se_ef_e_thrust1 = "se_ef_e_thrust1";
    public const string se_ef_e_thrust2 = "se_ef_e_thrust2";
    public const string se_ef_e_thrustw = "se_ef_e_thrustw";
    public const string se_ef_e_water1 = "se_ef_e_water1";
    public const string se_ef_e_water2 = "se_ef_e_water2";
    public const string se_ef_e_wind1 = "se_ef_e_wind1";
    public const string se_ef_e_wind2 = "se_ef_e_wind2";
    /// <summary>
    /// Ordinary words resume here after the e_ block. A new name starting with se_ef_e and a letter
    /// belongs from here on, whereas one starting with se_ef_e_ belongs above.
    /// </summary>
    public const string se_ef_earth = "se_ef_earth";
    public const string se_ef_echo = "se_ef_echo";
    public const string se_ef_ember = "se_ef_ember";
    public const string se_ef_evil = "se_ef_evil";
    public const string se_ef_fan = "se_ef_fan";
    public const string se_ef_feather = "se_ef_feather";
    public const string se_ef_fire = "se_ef_fire";
    public const string se_ef_flame = "se_ef_flame";
    public const string se_ef_flare = "se_ef_flare";
    public const string se_ef_flash = "se_ef_flash";
    public const string se_ef_flood = "se_ef_flood";
    public const string se_ef_fog = "se_ef_fog";
    public const string se_ef_frost = "se_ef_frost";
    public const string se_ef_gale = "se_ef_gale";
    public const string se_ef_glass = "se_ef_glass";
    public const string se_ef_glow = "se_ef_glow";
    /// <summary>
    /// The word is written without an underscore, so splitting this name at the underscores gives
    /// three parts, as for se_ef_gravity. It comes before se_ef_gravity because the first
    /// difference is n against v.
    /// </summary>
    public const string se_ef_grandcross = "se_ef_grandcross";
    public const string se_ef_gravity = "se_ef_gravity";
    public const string se_ef_guard = "se_ef_guard";
    public const string se_ef_hail = "se_ef_hail";
    public const string se_ef_hammer = "se_ef_hammer";
    public const string se_ef_harp = "se_ef_harp";
    public const string se_ef_haze = "se_ef_haze";
    public const string se_ef_heal = "se_ef_heal";
    public const string se_ef_holy = "se_ef_holy";
    public const string se_ef_horn = "se_ef_horn";
    public const string se_ef_howl = "se_ef_howl";
    public const string se_ef_ice = "se_ef_ice";
    public const string se_ef_illusion = "se_ef_illusion";
    public const string se_ef_ink = "se_ef_ink";
    public const string se_ef_iron = "se_ef_iron";
    public const string se_ef_jet = "se_ef_jet";
    public const string se_ef_lance = "se_ef_lance";
    public const string se_ef_laser = "se_ef_laser";
    public const string se_ef_leaf = "se_ef_leaf";
    /// <summary>
    /// se_ef_light is a prefix of se_ef_lightning, so a StartsWith test for the first also accepts
    /// the second. The two are unrelated entries as far as this list is concerned.
    /// </summary>
    public const string se_ef_light = "se_ef_light";
    public const string se_ef_lightning = "se_ef_lightning";
    public const string se_ef_lock = "se_ef_lock";
    public const string se_ef_magma = "se_ef_magma";
    public const string se_ef_mark = "se_ef_mark";
    public const string se_ef_meteor = "se_ef_meteor";
    /// <summary>
    /// mireth and mirethstrike stand ahead of mirror because the fourth letter is e against r. The
    /// longer name follows the shorter one directly, since nothing in the list sorts between them.
    /// </summary>
    public const string se_ef_mireth = "se_ef_mireth";
    public const string se_ef_mirethstrike = "se_ef_mirethstrike";
    public const string se_ef_mirror = "se_ef_mirror";
    public const string se_ef_mist = "se_ef_mist";
    public const string se_ef_moon = "se_ef_moon";
    public const string se_ef_needle = "se_ef_needle";
    public const string se_ef_nova = "se_ef_nova";
    public const string se_ef_page = "se_ef_page";
    public const string se_ef_petal = "se_ef_petal";
    public const string se_ef_pierce = "se_ef_pierce";
    public const string se_ef_poison = "se_ef_poison";
    public const string se_ef_prayer = "se_ef_prayer";
    public const string se_ef_pulse = "se_ef_pulse";
    public const string se_ef_quake = "se_ef_quake";
    /// <summary>
    /// Three names in a row start with quill, each being the beginning of the next: quill, quillon,
    /// quillonblade. A prefix search for the first returns all three, and one for the second
    /// returns two.
    /// </summary>
    public const string se_ef_quill = "se_ef_quill";
    public const string se_ef_quillon = "se_ef_quillon";
    public const string se_ef_quillonblade = "se_ef_quillonblade";
    public const string se_ef_rain = "se_ef_rain";
    public const string se_ef_ray = "se_ef_ray";
    /// <summary>
    /// This name has an underscore inside its last part, so it splits into four pieces where most
    /// se_ef names split into three. Take everything after the se_ef_ prefix as the word rather
    /// than only the piece after the last underscore, which here would be just hp. se_ef_arrow_rain
    /// needs the same care.
    /// </summary>
    public const string se_ef_regene_hp = "se_ef_regene_hp";
    public const string se_ef_roar = "se_ef_roar";
    public const string se_ef_root = "se_ef_root";
    public const string se_ef_rose = "se_ef_rose";
    public const string se_ef_sanctuary = "se_ef_sanctuary";
    public const string se_ef_sand = "se_ef_sand";
    public const string se_ef_scream = "se_ef_scream";
    public const string se_ef_seal = "se_ef_seal";
    public const string se_ef_shadow = "se_ef_shadow";
    public const string se_ef_shield = "se_ef_shield";
    public const string se_ef_shock = "se_ef_shock";
    public const string se_ef_shot = "se_ef_shot";
    public const string se_ef_silence = "se_ef_silence";
    public const string se_ef_slash = "se_ef_slash";
    public const string se_ef_smoke = "se_ef_smoke";
    public const string se_ef_snow = "se_ef_snow";
    public const string se_ef_song = "se_ef_song";
    public const string se_ef_spark = "se_ef_spark";
    /// <summary>
    /// The se_ef group closes with talvor and talvorhell. From se_ef_Icicle to the end it holds 161
    /// names, 22 of them in the e_ block.
    /// </summary>
    public const string se_ef_talvor = "se_ef_talvor";
    public const string se_ef_talvorhell = "se_ef_talvorhell";
    /// <summary>
    /// The se_ev prefix follows se_ef because v comes after f. Where several names share a word,
    /// the first usually has no digit and the next has 2; there is no se_ev_bell1, for example. A
    /// loop that starts its suffix at 1 would ask for names that do not exist.
    /// </summary>
    public const string se_ev_alarm = "se_ev_alarm";
    public const string se_ev_applause = "se_ev_applause";
    public const string se_ev_bath = "se_ev_bath";
    public const string se_ev_bell = "se_ev_bell";
    /// <summary>
    /// The suffix digits are not padded with a zero. That keeps ordinal and numeric order the same
    /// up to 9, but a bell10 would have to stand between bell and bell2, because 1 sorts before 2.
    /// </summary>
    public const string se_ev_bell2 = "se_ev_bell2";
    public const string se_ev_bell3 = "se_ev_bell3";
    public const string se_ev_bird = "se_ev_bird";
    public const string se_ev_book = "se_ev_book";
    /// <summary>
    /// The part after the second underscore contains an underscore of its own here. The name sorts
    /// behind se_ev_book, which it begins with, and is not a numbered variant of it like the names
    /// ending in 2 or 3.
    /// </summary>
    public const string se_ev_book_light = "se_ev_book_light";
    public const string se_ev_bridge = "se_ev_bridge";
    public const string se_ev_bubble = "se_ev_bubble";
    public const string se_ev_candle = "se_ev_candle";
    /// <summary>
    /// As with se_ev_book_light, the part after the prefix consists of two words joined by an
    /// underscore. There is no plain se_ev_carriage entry to fall back on.
    /// </summary>
    public const string se_ev_carriage_stone = "se_ev_carriage_stone";
    public const string se_ev_cat = "se_ev_cat";
    public const string se_ev_cheer = "se_ev_cheer";
    public const string se_ev_clock = "se_ev_clock";
    public const string se_ev_coin = "se_ev_coin";
    public const string se_ev_cough = "se_ev_cough";
    public const string se_ev_creak = "se_ev_creak";
    public const string se_ev_crowd = "se_ev_crowd";
    public const string se_ev_crowd2 = "se_ev_crowd2";
    public const string se_ev_cup = "se_ev_cup";
    /// <summary>
    /// Unlike door, bell or thunder, this word is numbered from 1, and there is no entry without a
    /// digit. The suffix rule therefore differs from word to word and can't be applied blindly
    /// across the se_ev group.
    /// </summary>
    public const string se_ev_cut1 = "se_ev_cut1";
    public const string se_ev_cut2 = "se_ev_cut2";
    public const string se_ev_cut3 = "se_ev_cut3";
    public const string se_ev_dog = "se_ev_dog";
    /// <summary>
    /// Door has three entries: no digit, 2 and 3. A new variant would be se_ev_door4, placed after
    /// door3 and before se_ev_dragon in both the declarations and the array.
    /// </summary>
    public const string se_ev_door = "se_ev_door";
    public const string se_ev_door2 = "se_ev_door2";
    public const string se_ev_door3 = "se_ev_door3";
    public const string se_ev_dragon = "se_ev_dragon";
    public const string se_ev_drum = "se_ev_drum";
    public const string se_ev_earthquake = "se_ev_earthquake";
    /// <summary>
    /// The word voice in this name does not make it one of the vo_ names: it has the se_ev prefix
    /// and sorts with that group. Code that separates effects from voices by the leading se_ or vo_
    /// counts it as an effect; a search for the word voice would sort it wrongly.
    /// </summary>
    public const string se_ev_enemy_voice = "se_ev_enemy_voice";
    public const string se_ev_fall = "se_ev_fall";
    public const string se_ev_fire = "se_ev_fire";
    public const string se_ev_flag = "se_ev_flag";
    /// <summary>
    /// Footstep has the forms without a digit, with 2 and with 3. se_ev_steps, further down, is an
    /// entry of its own and not part of this set.
    /// </summary>
    public const string se_ev_footstep = "se_ev_footstep";
    public const string se_ev_footstep2 = "se_ev_footstep2";
    public const string se_ev_footstep3 = "se_ev_footstep3";
    public const string se_ev_gacha = "se_ev_gacha";
    public const string se_ev_gate = "se_ev_gate";
    public const string se_ev_gate2 = "se_ev_gate2";
    public const string se_ev_gift = "se_ev_gift";
    public const string se_ev_glass = "se_ev_glass";
    public const string se_ev_glass2 = "se_ev_glass2";
    public const string se_ev_gong = "se_ev_gong";
    public const string se_ev_horse = "se_ev_horse";
    public const string se_ev_horse2 = "se_ev_horse2";
    public const string se_ev_key = "se_ev_key";
    public const string se_ev_knock = "se_ev_knock";
    public const string se_ev_knock2 = "se_ev_knock2";
    public const string se_ev_laugh = "se_ev_laugh";
    public const string se_ev_laugh2 = "se_ev_laugh2";
    public const string se_ev_letter = "se_ev_letter";
    public const string se_ev_magic = "se_ev_magic";
    public const string se_ev_magic2 = "se_ev_magic2";
    public const string se_ev_magic3 = "se_ev_magic3";
    /// <summary>
    /// memory_in and memory_out are a pair told apart only by the last piece. Cutting these names
    /// at the last underscore gives the same text twice, se_ev_memory, which is not itself an
    /// entry.
    /// </summary>
    public const string se_ev_memory_in = "se_ev_memory_in";
    public const string se_ev_memory_out = "se_ev_memory_out";
    public const string se_ev_moth = "se_ev_moth";
    public const string se_ev_oar = "se_ev_oar";
    public const string se_ev_page = "se_ev_page";
    public const string se_ev_paper = "se_ev_paper";
    public const string se_ev_paper2 = "se_ev_paper2";
    public const string se_ev_pen = "se_ev_pen";
    public const string se_ev_pot = "se_ev_pot";
    public const string se_ev_quill = "se_ev_quill";
    public const string se_ev_rain = "se_ev_rain";
    public const string se_ev_rain2 = "se_ev_rain2";
    public const string se_ev_rope = "se_ev_rope";
    public const string se_ev_ship = "se_ev_ship";
    public const string se_ev_ship2 = "se_ev_ship2";
    public const string se_ev_silence = "se_ev_silence";
    public const string se_ev_soup = "se_ev_soup";
    /// <summary>
    /// The s at the end belongs to the name. There is no se_ev_step, and a search for names ending
    /// in steps finds only this one, since the footstep entries end in p or a digit.
    /// </summary>
    public const string se_ev_steps = "se_ev_steps";
    public const string se_ev_thunder = "se_ev_thunder";
    public const string se_ev_thunder2 = "se_ev_thunder2";
    public const string se_ev_thunder3 = "se_ev_thunder3";
    public const string se_ev_wave = "se_ev_wave";
    public const string se_ev_whistle = "se_ev_whistle";
    public const string se_ev_wind = "se_ev_wind";
    /// <summary>
    /// wind2 ends the se_ev group, which holds 82 names. The next prefix is se_loginpoem, placed
    /// here because l comes after e at the fourth character.
    /// </summary>
    public const string se_ev_wind2 = "se_ev_wind2";
    /// <summary>
    /// In this group the last part joins a lower-case word to a capitalised name without an
    /// underscore. The capital is part of the text, so exact comparison needs it. Becca, the name
    /// used here, is also the second part of a series of vo_ names.
    /// </summary>
    public const string se_loginpoem_breadBecca = "se_loginpoem_breadBecca";
    public const string se_loginpoem_bucketOren = "se_loginpoem_bucketOren";
    /// <summary>
    /// clancorps and clanstart are the two names in the se_loginpoem group without a capitalised
    /// name at the end. Code that reads a name from the first capital letter onward finds none in
    /// these two and has to handle that case.
    /// </summary>
    public const string se_loginpoem_clancorps = "se_loginpoem_clancorps";
    public const string se_loginpoem_clanstart = "se_loginpoem_clanstart";
    public const string se_loginpoem_coatMorga = "se_loginpoem_coatMorga";
    /// <summary>
    /// Oriel ends two names in this group, this one and moonOriel. The capitalised name alone is
    /// therefore not a unique key for a se_loginpoem entry; the word in front of it is needed as
    /// well.
    /// </summary>
    public const string se_loginpoem_lampOriel = "se_loginpoem_lampOriel";
    public const string se_loginpoem_mapFinn = "se_loginpoem_mapFinn";
    public const string se_loginpoem_moonOriel = "se_loginpoem_moonOriel";
    public const string se_loginpoem_pencilWeiss = "se_loginpoem_pencilWeiss";
    public const string se_loginpoem_rainNagi = "se_loginpoem_rainNagi";
    /// <summary>
    /// This is the last name with the se_ prefix. The effects come to 85 + 98 + 161 + 82 + 11 = 437
    /// names, and everything after this line starts with vo_.
    /// </summary>
    public const string se_loginpoem_whaleIsana = "se_loginpoem_whaleIsana";
    /// <summary>
    /// The voice names have the form vo, name, category and two-digit number, joined by
    /// underscores. Within one name the categories run alphabetically and the numbers count up. The
    /// zero in front keeps ordinal order equal to numeric order up to 99; without it, 10 would sort
    /// ahead of 2.
    /// </summary>
    public const string vo_Azuku_battle_01 = "vo_Azuku_battle_01";
    public const string vo_Azuku_battle_02 = "vo_Azuku_battle_02";
    public const string vo_Azuku_battle_03 = "vo_Azuku_battle_03";
    public const string vo_Azuku_battle_04 = "vo_Azuku_battle_04";
    public const string vo_Azuku_battle_05 = "vo_Azuku_battle_05";
    public const string vo_Azuku_battle_06 = "vo_Azuku_battle_06";
    /// <summary>
    /// The chara category has nine entries for most names, so the number ends in 09. The exceptions
    /// are Becca, who has none, and Oriel, who has one. The limit has to come from the list and not
    /// from a fixed count of nine.
    /// </summary>
    public const string vo_Azuku_chara_01 = "vo_Azuku_chara_01";
    public const string vo_Azuku_chara_02 = "vo_Azuku_chara_02";
    public const string vo_Azuku_chara_03 = "vo_Azuku_chara_03";
    public const string vo_Azuku_chara_04 = "vo_Azuku_chara_04";
    public const string vo_Azuku_chara_05 = "vo_Azuku_chara_05";
    public const string vo_Azuku_chara_06 = "vo_Azuku_chara_06";
    public const string vo_Azuku_chara_07 = "vo_Azuku_chara_07";
    public const string vo_Azuku_chara_08 = "vo_Azuku_chara_08";
    public const string vo_Azuku_chara_09 = "vo_Azuku_chara_09";
    /// <summary>
    /// dl has two entries here, 01 and 02. It sorts between chara and home, and a third entry would
    /// go directly above the first home name; only Oriel has a dl_03.
    /// </summary>
    public const string vo_Azuku_dl_01 = "vo_Azuku_dl_01";
    public const string vo_Azuku_dl_02 = "vo_Azuku_dl_02";
    /// <summary>
    /// Home is the largest category for this name, with 20 entries. The step from 09 to 10 sorts
    /// correctly because both are two digits wide and are decided at the 0 against the 1.
    /// </summary>
    public const string vo_Azuku_home_01 = "vo_Azuku_home_01";
    public const string vo_Azuku_home_02 = "vo_Azuku_home_02";
    public const string vo_Azuku_home_03 = "vo_Azuku_home_03";
    public const string vo_Azuku_home_04 = "vo_Azuku_home_04";
    public const string vo_Azuku_home_05 = "vo_Azuku_home_05";
    public const string vo_Azuku_home_06 = "vo_Azuku_home_06";
    public const string vo_Azuku_home_07 = "vo_Azuku_home_07";
    public const string vo_Azuku_home_08 = "vo_Azuku_home_08";
    public const string vo_Azuku_home_09 = "vo_Azuku_home_09";
    public const string vo_Azuku_home_10 = "vo_Azuku_home_10";
    public const string vo_Azuku_home_11 = "vo_Azuku_home_11";
    public const string vo_Azuku_home_12 = "vo_Azuku_home_12";
    public const string vo_Azuku_home_13 = "vo_Azuku_home_13";
    public const string vo_Azuku_home_14 = "vo_Azuku_home_14";
    public const string vo_Azuku_home_15 = "vo_Azuku_home_15";
    public const string vo_Azuku_home_16 = "vo_Azuku_home_16";
    public const string vo_Azuku_home_17 = "vo_Azuku_home_17";
    public const string vo_Azuku_home_18 = "vo_Azuku_home_18";
    public const string vo_Azuku_home_19 = "vo_Azuku_home_19";
    public const string vo_Azuku_home_20 = "vo_Azuku_home_20";
    /// <summary>
    /// For this name the other category starts at 01 and ends at 04. For several later names it
    /// runs from 02 to 06 instead, so neither the first number nor the count may be assumed when
    /// names are built from parts.
    /// </summary>
    public const string vo_Azuku_other_01 = "vo_Azuku_other_01";
    public const string vo_Azuku_other_02 = "vo_Azuku_other_02";
    public const string vo_Azuku_other_03 = "vo_Azuku_other_03";
    public const string vo_Azuku_other_04 = "vo_Azuku_other_04";
    public const string vo_Azuku_pv_01 = "vo_Azuku_pv_01";
    public const string vo_Azuku_skill_01 = "vo_Azuku_skill_01";
    public const string vo_Azuku_skill_02 = "vo_Azuku_skill_02";
    /// <summary>
    /// Azuku has two summon entries, as do Dorg, Reigi and Utata; most names have one. In total
    /// there are 6 + 9 + 2 + 20 + 4 + 1 + 2 + 2 = 46 voice names for Azuku.
    /// </summary>
    public const string vo_Azuku_summon_01 = "vo_Azuku_summon_01";
    public const string vo_Azuku_summon_02 = "vo_Azuku_summon_02";
    /// <summary>
    /// Becca has a different set of categories from the other names: no battle, chara, dl, other,
    /// pv, skill or summon entry. Forming vo_Becca_battle_01 by analogy gives a string that is not
    /// declared. The home category is shorter too, ending at 08 instead of 20.
    /// </summary>
    public const string vo_Becca_home_01 = "vo_Becca_home_01";
    public const string vo_Becca_home_02 = "vo_Becca_home_02";
    public const string vo_Becca_home_03 = "vo_Becca_home_03";
    public const string vo_Becca_home_04 = "vo_Becca_home_04";
    public const string vo_Becca_home_05 = "vo_Becca_home_05";
    public const string vo_Becca_home_06 = "vo_Becca_home_06";
    public const string vo_Becca_home_07 = "vo_Becca_home_07";
    public const string vo_Becca_home_08 = "vo_Becca_home_08";
    /// <summary>
    /// The kakeai category occurs for two names only, Becca with 30 entries and Oriel with 52
    /// numbers. The two series have different lengths, so numbers from 31 upward exist for Oriel
    /// alone and the lists can't be matched one to one over their full length.
    /// </summary>
    public const string vo_Becca_kakeai_01 = "vo_Becca_kakeai_01";
    public const string vo_Becca_kakeai_02 = "vo_Becca_kakeai_02";
    public const string vo_Becca_kakeai_03 = "vo_Becca_kakeai_03";
    public const string vo_Becca_kakeai_04 = "vo_Becca_kakeai_04";
    public const string vo_Becca_kakeai_05 = "vo_Becca_kakeai_05";
    public const string vo_Becca_kakeai_06 = "vo_Becca_kakeai_06";
    public const string vo_Becca_kakeai_07 = "vo_Becca_kakeai_07";
    public const string vo_Becca_kakeai_08 = "vo_Becca_kakeai_08";
    public const string vo_Becca_kakeai_09 = "vo_Becca_kakeai_09";
    public const string vo_Becca_kakeai_10 = "vo_Becca_kakeai_10";
    public const string vo_Becca_kakeai_11 = "vo_Becca_kakeai_11";
    public const string vo_Becca_kakeai_12 = "vo_Becca_kakeai_12";
    public const string vo_Becca_kakeai_13 = "vo_Becca_kakeai_13";
    public const string vo_Becca_kakeai_14 = "vo_Becca_kakeai_14";
    public const string vo_Becca_kakeai_15 = "vo_Becca_kakeai_15";
    public const string vo_Becca_kakeai_16 = "vo_Becca_kakeai_16";
    public const string vo_Becca_kakeai_17 = "vo_Becca_kakeai_17";
    public const string vo_Becca_kakeai_18 = "vo_Becca_kakeai_18";
    public const string vo_Becca_kakeai_19 = "vo_Becca_kakeai_19";
    public const string vo_Becca_kakeai_20 = "vo_Becca_kakeai_20";
    public const string vo_Becca_kakeai_21 = "vo_Becca_kakeai_21";
    public const string vo_Becca_kakeai_22 = "vo_Becca_kakeai_22";
    public const string vo_Becca_kakeai_23 = "vo_Becca_kakeai_23";
    public const string vo_Becca_kakeai_24 = "vo_Becca_kakeai_24";
    public const string vo_Becca_kakeai_25 = "vo_Becca_kakeai_25";
    public const string vo_Becca_kakeai_26 = "vo_Becca_kakeai_26";
    public const string vo_Becca_kakeai_27 = "vo_Becca_kakeai_27";
    public const string vo_Becca_kakeai_28 = "vo_Becca_kakeai_28";
    public const string vo_Becca_kakeai_29 = "vo_Becca_kakeai_29";
    public const string vo_Becca_kakeai_30 = "vo_Becca_kakeai_30";
    /// <summary>
    /// login, rankup, raresummon, result, shop and tutorial are categories that occur under Becca
    /// alone. They follow kakeai in alphabetical order.
    /// </summary>
    public const string vo_Becca_login_01 = "vo_Becca_login_01";
    public const string vo_Becca_login_02 = "vo_Becca_login_02";
    public const string vo_Becca_rankup_01 = "vo_Becca_rankup_01";
    public const string vo_Becca_rankup_02 = "vo_Becca_rankup_02";
    public const string vo_Becca_rankup_03 = "vo_Becca_rankup_03";
    public const string vo_Becca_rankup_04 = "vo_Becca_rankup_04";
    /// <summary>
    /// raresummon is a category in its own right, written as one word. A test for names containing
    /// summon matches it as well as the summon category of the other names; compare the whole third
    /// part to keep them apart.
    /// </summary>
    public const string vo_Becca_raresummon_01 = "vo_Becca_raresummon_01";
    public const string vo_Becca_raresummon_02 = "vo_Becca_raresummon_02";
    public const string vo_Becca_result_01 = "vo_Becca_result_01";
    public const string vo_Becca_result_02 = "vo_Becca_result_02";
    public const string vo_Becca_shop_01 = "vo_Becca_shop_01";
    public const string vo_Becca_shop_02 = "vo_Becca_shop_02";
    public const string vo_Becca_shop_03 = "vo_Becca_shop_03";
    public const string vo_Becca_shop_04 = "vo_Becca_shop_04";
    public const string vo_Becca_shop_05 = "vo_Becca_shop_05";
    public const string vo_Becca_shop_06 = "vo_Becca_shop_06";
    /// <summary>
    /// Tutorial closes the Becca names with eight entries. The whole set is 8 + 30 + 2 + 4 + 2 + 2
    /// + 6 + 8 = 62 names, more than any other name here except Oriel.
    /// </summary>
    public const string vo_Becca_tutorial_01 = "vo_Becca_tutorial_01";
    public const string vo_Becca_tutorial_02 = "vo_Becca_tutorial_02";
    public const string vo_Becca_tutorial_03 = "vo_Becca_tutorial_03";
    public const string vo_Becca_tutorial_04 = "vo_Becca_tutorial_04";
    public const string vo_Becca_tutorial_05 = "vo_Becca_tutorial_05";
    public const string vo_Becca_tutorial_06 = "vo_Becca_tutorial_06";
    public const string vo_Becca_tutorial_07 = "vo_Becca_tutorial_07";
    public const string vo_Becca_tutorial_08 = "vo_Becca_tutorial_08";
    /// <summary>
    /// Ceres has the usual battle, chara, dl and home series and in addition opeisho and vs, but no
    /// pv entry. That makes 6 + 9 + 2 + 20 + 1 + 5 + 2 + 1 + 7 = 53 names.
    /// </summary>
    public const string vo_Ceres_battle_01 = "vo_Ceres_battle_01";
    public const string vo_Ceres_battle_02 = "vo_Ceres_battle_02";
    public const string vo_Ceres_battle_03 = "vo_Ceres_battle_03";
    public const string vo_Ceres_battle_04 = "vo_Ceres_battle_04";
    public const string vo_Ceres_battle_05 = "vo_Ceres_battle_05";
    public const string vo_Ceres_battle_06 = "vo_Ceres_battle_06";
    public const string vo_Ceres_chara_01 = "vo_Ceres_chara_01";
    public const string vo_Ceres_chara_02 = "vo_Ceres_chara_02";
    public const string vo_Ceres_chara_03 = "vo_Ceres_chara_03";
    public const string vo_Ceres_chara_04 = "vo_Ceres_chara_04";
    public const string vo_Ceres_chara_05 = "vo_Ceres_chara_05";
    public const string vo_Ceres_chara_06 = "vo_Ceres_chara_06";
    public const string vo_Ceres_chara_07 = "vo_Ceres_chara_07";
    public const string vo_Ceres_chara_08 = "vo_Ceres_chara_08";
    public const string vo_Ceres_chara_09 = "vo_Ceres_chara_09";
    public const string vo_Ceres_dl_01 = "vo_Ceres_dl_01";
    public const string vo_Ceres_dl_02 = "vo_Ceres_dl_02";
    public const string vo_Ceres_home_01 = "vo_Ceres_home_01";
    public const string vo_Ceres_home_02 = "vo_Ceres_home_02";
    public const string vo_Ceres_home_03 = "vo_Ceres_home_03";
    public const string vo_Ceres_home_04 = "vo_Ceres_home_04";
    public const string vo_Ceres_home_05 = "vo_Ceres_home_05";
    public const string vo_Ceres_home_06 = "vo_Ceres_home_06";
    public const string vo_Ceres_home_07 = "vo_Ceres_home_07";
    public const string vo_Ceres_home_08 = "vo_Ceres_home_08";
    public const string vo_Ceres_home_09 = "vo_Ceres_home_09";
    public const string vo_Ceres_home_10 = "vo_Ceres_home_10";
    public const string vo_Ceres_home_11 = "vo_Ceres_home_11";
    public const string vo_Ceres_home_12 = "vo_Ceres_home_12";
    public const string vo_Ceres_home_13 = "vo_Ceres_home_13";
    public const string vo_Ceres_home_14 = "vo_Ceres_home_14";
    public const string vo_Ceres_home_15 = "vo_Ceres_home_15";
    public const string vo_Ceres_home_16 = "vo_Ceres_home_16";
    public const string vo_Ceres_home_17 = "vo_Ceres_home_17";
    public const string vo_Ceres_home_18 = "vo_Ceres_home_18";
    public const string vo_Ceres_home_19 = "vo_Ceres_home_19";
    public const string vo_Ceres_home_20 = "vo_Ceres_home_20";
    /// <summary>
    /// opeisho has a single entry, numbered 01, and occurs for Ceres, Finn, Morga and Weiss only.
    /// It stands before other because p comes before t.
    /// </summary>
    public const string vo_Ceres_opeisho_01 = "vo_Ceres_opeisho_01";
    /// <summary>
    /// Five other entries here, 01 to 05. This is a third pattern beside 01 to 04 and 02 to 06,
    /// shared with Morga, Weiss and Oriel.
    /// </summary>
    public const string vo_Ceres_other_01 = "vo_Ceres_other_01";
    public const string vo_Ceres_other_02 = "vo_Ceres_other_02";
    public const string vo_Ceres_other_03 = "vo_Ceres_other_03";
    public const string vo_Ceres_other_04 = "vo_Ceres_other_04";
    public const string vo_Ceres_other_05 = "vo_Ceres_other_05";
    public const string vo_Ceres_skill_01 = "vo_Ceres_skill_01";
    public const string vo_Ceres_skill_02 = "vo_Ceres_skill_02";
    public const string vo_Ceres_summon_01 = "vo_Ceres_summon_01";
    /// <summary>
    /// The vs category has seven entries, 01 to 07, for exactly the four names that also have
    /// opeisho. It is the last category of each of them, since v sorts after s.
    /// </summary>
    public const string vo_Ceres_vs_01 = "vo_Ceres_vs_01";
    public const string vo_Ceres_vs_02 = "vo_Ceres_vs_02";
    public const string vo_Ceres_vs_03 = "vo_Ceres_vs_03";
    public const string vo_Ceres_vs_04 = "vo_Ceres_vs_04";
    public const string vo_Ceres_vs_05 = "vo_Ceres_vs_05";
    public const string vo_Ceres_vs_06 = "vo_Ceres_vs_06";
    public const string vo_Ceres_vs_07 = "vo_Ceres_vs_07";
    /// <summary>
    /// Dorg has the same categories and counts as Azuku, 46 names with two summon entries. The two
    /// blocks differ in nothing but the name part, which makes one a usable pattern for checking
    /// the other.
    /// </summary>
    public const string vo_Dorg_battle_01 = "vo_Dorg_battle_01";
    public const string vo_Dorg_battle_02 = "vo_Dorg_battle_02";
    public const string vo_Dorg_battle_03 = "vo_Dorg_battle_03";
    public const string vo_Dorg_battle_04 = "vo_Dorg_battle_04";
    public const string vo_Dorg_battle_05 = "vo_Dorg_battle_05";
    public const string vo_Dorg_battle_06 = "vo_Dorg_battle_06";
    public const string vo_Dorg_chara_01 = "vo_Dorg_chara_01";
    public const string vo_Dorg_chara_02 = "vo_Dorg_chara_02";
    public const string vo_Dorg_chara_03 = "vo_Dorg_chara_03";
    public const string vo_Dorg_chara_04 = "vo_Dorg_chara_04";
    public const string vo_Dorg_chara_05 = "vo_Dorg_chara_05";
    public const string vo_Dorg_chara_06 = "vo_Dorg_chara_06";
    public const string vo_Dorg_chara_07 = "vo_Dorg_chara_07";
    public const string vo_Dorg_chara_08 = "vo_Dorg_chara_08";
    public const string vo_Dorg_chara_09 = "vo_Dorg_chara_09";
    public const string vo_Dorg_dl_01 = "vo_Dorg_dl_01";
    public const string vo_Dorg_dl_02 = "vo_Dorg_dl_02";
    public const string vo_Dorg_home_01 = "vo_Dorg_home_01";
    public const string vo_Dorg_home_02 = "vo_Dorg_home_02";
    public const string vo_Dorg_home_03 = "vo_Dorg_home_03";
    public const string vo_Dorg_home_04 = "vo_Dorg_home_04";
    public const string vo_Dorg_home_05 = "vo_Dorg_home_05";
    public const string vo_Dorg_home_06 = "vo_Dorg_home_06";
    public const string vo_Dorg_home_07 = "vo_Dorg_home_07";
    public const string vo_Dorg_home_08 = "vo_Dorg_home_08";
    public const string vo_Dorg_home_09 = "vo_Dorg_home_09";
    public const string vo_Dorg_home_10 = "vo_Dorg_home_10";
    public const string vo_Dorg_home_11 = "vo_Dorg_home_11";
    public const string vo_Dorg_home_12 = "vo_Dorg_home_12";
    public const string vo_Dorg_home_13 = "vo_Dorg_home_13";
    public const string vo_Dorg_home_14 = "vo_Dorg_home_14";
    public const string vo_Dorg_home_15 = "vo_Dorg_home_15";
    public const string vo_Dorg_home_16 = "vo_Dorg_home_16";
    public const string vo_Dorg_home_17 = "vo_Dorg_home_17";
    public const string vo_Dorg_home_18 = "vo_Dorg_home_18";
    public const string vo_Dorg_home_19 = "vo_Dorg_home_19";
    public const string vo_Dorg_home_20 = "vo_Dorg_home_20";
    public const string vo_Dorg_other_01 = "vo_Dorg_other_01";
    public const string vo_Dorg_other_02 = "vo_Dorg_other_02";
    public const string vo_Dorg_other_03 = "vo_Dorg_other_03";
    public const string vo_Dorg_other_04 = "vo_Dorg_other_04";
    public const string vo_Dorg_pv_01 = "vo_Dorg_pv_01";
    public const string vo_Dorg_skill_01 = "vo_Dorg_skill_01";
    public const string vo_Dorg_skill_02 = "vo_Dorg_skill_02";
    public const string vo_Dorg_summon_01 = "vo_Dorg_summon_01";
    public const string vo_Dorg_summon_02 = "vo_Dorg_summon_02";
    /// <summary>
    /// Finn has opeisho and vs like Ceres, Morga and Weiss, but also a pv entry, which those three
    /// lack, and four other entries where they have five. The total is again 53, so equal totals do
    /// not mean equal contents.
    /// </summary>
    public const string vo_Finn_battle_01 = "vo_Finn_battle_01";
    public const string vo_Finn_battle_02 = "vo_Finn_battle_02";
    public const string vo_Finn_battle_03 = "vo_Finn_battle_03";
    public const string vo_Finn_battle_04 = "vo_Finn_battle_04";
    public const string vo_Finn_battle_05 = "vo_Finn_battle_05";
    public const string vo_Finn_battle_06 = "vo_Finn_battle_06";
    public const string vo_Finn_chara_01 = "vo_Finn_chara_01";
    public const string vo_Finn_chara_02 = "vo_Finn_chara_02";
    public const string vo_Finn_chara_03 = "vo_Finn_chara_03";
    public const string vo_Finn_chara_04 = "vo_Finn_chara_04";
    public const string vo_Finn_chara_05 = "vo_Finn_chara_05";
    public const string vo_Finn_chara_06 = "vo_Finn_chara_06";
    public const string vo_Finn_chara_07 = "vo_Finn_chara_07";
    public const string vo_Finn_chara_08 = "vo_Finn_chara_08";
    public const string vo_Finn_chara_09 = "vo_Finn_chara_09";
    public const string vo_Finn_dl_01 = "vo_Finn_dl_01";
    public const string vo_Finn_dl_02 = "vo_Finn_dl_02";
    public const string vo_Finn_home_01 = "vo_Finn_home_01";
    public const string vo_Finn_home_02 = "vo_Finn_home_02";
    public const string vo_Finn_home_03 = "vo_Finn_home_03";
    public const string vo_Finn_home_04 = "vo_Finn_home_04";
    public const string vo_Finn_home_05 = "vo_Finn_home_05";
    public const string vo_Finn_home_06 = "vo_Finn_home_06";
    public const string vo_Finn_home_07 = "vo_Finn_home_07";
    public const string vo_Finn_home_08 = "vo_Finn_home_08";
    public const string vo_Finn_home_09 = "vo_Finn_home_09";
    public const string vo_Finn_home_10 = "vo_Finn_home_10";
    public const string vo_Finn_home_11 = "vo_Finn_home_11";
    public const string vo_Finn_home_12 = "vo_Finn_home_12";
    public const string vo_Finn_home_13 = "vo_Finn_home_13";
    public const string vo_Finn_home_14 = "vo_Finn_home_14";
    public const string vo_Finn_home_15 = "vo_Finn_home_15";
    public const string vo_Finn_home_16 = "vo_Finn_home_16";
    public const string vo_Finn_home_17 = "vo_Finn_home_17";
    public const string vo_Finn_home_18 = "vo_Finn_home_18";
    public const string vo_Finn_home_19 = "vo_Finn_home_19";
    public const string vo_Finn_home_20 = "vo_Finn_home_20";
    public const string vo_Finn_opeisho_01 = "vo_Finn_opeisho_01";
    public const string vo_Finn_other_01 = "vo_Finn_other_01";
    public const string vo_Finn_other_02 = "vo_Finn_other_02";
    public const string vo_Finn_other_03 = "vo_Finn_other_03";
    public const string vo_Finn_other_04 = "vo_Finn_other_04";
    public const string vo_Finn_pv_01 = "vo_Finn_pv_01";
    public const string vo_Finn_skill_01 = "vo_Finn_skill_01";
    public const string vo_Finn_skill_02 = "vo_Finn_skill_02";
    public const string vo_Finn_summon_01 = "vo_Finn_summon_01";
    /// <summary>
    /// The seven vs names are the last for Finn. A category that sorts after summon, as this one
    /// does, must be added below it and not next to battle, however close the two may seem in
    /// meaning.
    /// </summary>
    public const string vo_Finn_vs_01 = "vo_Finn_vs_01";
    public const string vo_Finn_vs_02 = "vo_Finn_vs_02";
    public const string vo_Finn_vs_03 = "vo_Finn_vs_03";
    public const string vo_Finn_vs_04 = "vo_Finn_vs_04";
    public const string vo_Finn_vs_05 = "vo_Finn_vs_05";
    public const string vo_Finn_vs_06 = "vo_Finn_vs_06";
    public const string vo_Finn_vs_07 = "vo_Finn_vs_07";
    /// <summary>
    /// Gasp shows the most compact of the regular sets: 6 battle, 9 chara, 2 dl, 20 home, 4 other,
    /// 1 pv, 2 skill and 1 summon, 45 names. Hato, Hiyo, Kake, Toma, Tsugu and Yuzu have exactly
    /// the same set.
    /// </summary>
    public const string vo_Gasp_battle_01 = "vo_Gasp_battle_01";
    public const string vo_Gasp_battle_02 = "vo_Gasp_battle_02";
    public const string vo_Gasp_battle_03 = "vo_Gasp_battle_03";
    public const string vo_Gasp_battle_04 = "vo_Gasp_battle_04";
    public const string vo_Gasp_battle_05 = "vo_Gasp_battle_05";
    public const string vo_Gasp_battle_06 = "vo_Gasp_battle_06";
    public const string vo_Gasp_chara_01 = "vo_Gasp_chara_01";
    public const string vo_Gasp_chara_02 = "vo_Gasp_chara_02";
    public const string vo_Gasp_chara_03 = "vo_Gasp_chara_03";
    public const string vo_Gasp_chara_04 = "vo_Gasp_chara_04";
    public const string vo_Gasp_chara_05 = "vo_Gasp_chara_05";
    public const string vo_Gasp_chara_06 = "vo_Gasp_chara_06";
    public const string vo_Gasp_chara_07 = "vo_Gasp_chara_07";
    public const string vo_Gasp_chara_08 = "vo_Gasp_chara_08";
    public const string vo_Gasp_chara_09 = "vo_Gasp_chara_09";
    public const string vo_Gasp_dl_01 = "vo_Gasp_dl_01";
    public const string vo_Gasp_dl_02 = "vo_Gasp_dl_02";
    public const string vo_Gasp_home_01 = "vo_Gasp_home_01";
    public const string vo_Gasp_home_02 = "vo_Gasp_home_02";
    public const string vo_Gasp_home_03 = "vo_Gasp_home_03";
    public const string vo_Gasp_home_04 = "vo_Gasp_home_04";
    public const string vo_Gasp_home_05 = "vo_Gasp_home_05";
    public const string vo_Gasp_home_06 = "vo_Gasp_home_06";
    public const string vo_Gasp_home_07 = "vo_Gasp_home_07";
    public const string vo_Gasp_home_08 = "vo_Gasp_home_08";
    public const string vo_Gasp_home_09 = "vo_Gasp_home_09";
    public const string vo_Gasp_home_10 = "vo_Gasp_home_10";
    public const string vo_Gasp_home_11 = "vo_Gasp_home_11";
    public const string vo_Gasp_home_12 = "vo_Gasp_home_12";
    public const string vo_Gasp_home_13 = "vo_Gasp_home_13";
    public const string vo_Gasp_home_14 = "vo_Gasp_home_14";
    public const string vo_Gasp_home_15 = "vo_Gasp_home_15";
    public const string vo_Gasp_home_16 = "vo_Gasp_home_16";
    public const string vo_Gasp_home_17 = "vo_Gasp_home_17";
    public const string vo_Gasp_home_18 = "vo_Gasp_home_18";
    public const string vo_Gasp_home_19 = "vo_Gasp_home_19";
    public const string vo_Gasp_home_20 = "vo_Gasp_home_20";
    public const string vo_Gasp_other_01 = "vo_Gasp_other_01";
    public const string vo_Gasp_other_02 = "vo_Gasp_other_02";
    public const string vo_Gasp_other_03 = "vo_Gasp_other_03";
    public const string vo_Gasp_other_04 = "vo_Gasp_other_04";
    public const string vo_Gasp_pv_01 = "vo_Gasp_pv_01";
    public const string vo_Gasp_skill_01 = "vo_Gasp_skill_01";
    public const string vo_Gasp_skill_02 = "vo_Gasp_skill_02";
    public const string vo_Gasp_summon_01 = "vo_Gasp_summon_01";
    /// <summary>
    /// Haru precedes Hato because the third letter is r against t, and Hiyo follows both because i
    /// comes after a. Apart from the home category, the set is the same as for Gasp.
    /// </summary>
    public const string vo_Haru_battle_01 = "vo_Haru_battle_01";
    public const string vo_Haru_battle_02 = "vo_Haru_battle_02";
    public const string vo_Haru_battle_03 = "vo_Haru_battle_03";
    public const string vo_Haru_battle_04 = "vo_Haru_battle_04";
    public const string vo_Haru_battle_05 = "vo_Haru_battle_05";
    public const string vo_Haru_battle_06 = "vo_Haru_battle_06";
    public const string vo_Haru_chara_01 = "vo_Haru_chara_01";
    public const string vo_Haru_chara_02 = "vo_Haru_chara_02";
    public const string vo_Haru_chara_03 = "vo_Haru_chara_03";
    public const string vo_Haru_chara_04 = "vo_Haru_chara_04";
    public const string vo_Haru_chara_05 = "vo_Haru_chara_05";
    public const string vo_Haru_chara_06 = "vo_Haru_chara_06";
    public const string vo_Haru_chara_07 = "vo_Haru_chara_07";
    public const string vo_Haru_chara_08 = "vo_Haru_chara_08";
    public const string vo_Haru_chara_09 = "vo_Haru_chara_09";
    public const string vo_Haru_dl_01 = "vo_Haru_dl_01";
    public const string vo_Haru_dl_02 = "vo_Haru_dl_02";
    public const string vo_Haru_home_01 = "vo_Haru_home_01";
    public const string vo_Haru_home_02 = "vo_Haru_home_02";
    public const string vo_Haru_home_03 = "vo_Haru_home_03";
    public const string vo_Haru_home_04 = "vo_Haru_home_04";
    public const string vo_Haru_home_05 = "vo_Haru_home_05";
    public const string vo_Haru_home_06 = "vo_Haru_home_06";
    public const string vo_Haru_home_07 = "vo_Haru_home_07";
    public const string vo_Haru_home_08 = "vo_Haru_home_08";
    public const string vo_Haru_home_09 = "vo_Haru_home_09";
    public const string vo_Haru_home_10 = "vo_Haru_home_10";
    public const string vo_Haru_home_11 = "vo_Haru_home_11";
    public const string vo_Haru_home_12 = "vo_Haru_home_12";
    public const string vo_Haru_home_13 = "vo_Haru_home_13";
    public const string vo_Haru_home_14 = "vo_Haru_home_14";
    public const string vo_Haru_home_15 = "vo_Haru_home_15";
    public const string vo_Haru_home_16 = "vo_Haru_home_16";
    public const string vo_Haru_home_17 = "vo_Haru_home_17";
    public const string vo_Haru_home_18 = "vo_Haru_home_18";
    public const string vo_Haru_home_19 = "vo_Haru_home_19";
    public const string vo_Haru_home_20 = "vo_Haru_home_20";
    /// <summary>
    /// This is the only home entry numbered above 20. A loop with a fixed upper limit of 20 skips
    /// it, and one with a limit of 21 asks for names that the others do not have. With it Haru has
    /// 46 names instead of 45.
    /// </summary>
    public const string vo_Haru_home_21 = "vo_Haru_home_21";
    public const string vo_Haru_other_01 = "vo_Haru_other_01";
    public const string vo_Haru_other_02 = "vo_Haru_other_02";
    public const string vo_Haru_other_03 = "vo_Haru_other_03";
    public const string vo_Haru_other_04 = "vo_Haru_other_04";
    public const string vo_Haru_pv_01 = "vo_Haru_pv_01";
    public const string vo_Haru_skill_01 = "vo_Haru_skill_01";
    public const string vo_Haru_skill_02 = "vo_Haru_skill_02";
    public const string vo_Haru_summon_01 = "vo_Haru_summon_01";
    /// <summary>
    /// Hato and Haru differ in two letters only, and all their category parts are the same. When a
    /// block is copied to add a name, check the array elements too: a constant repeated there
    /// compiles, although the array is meant to have no repeats.
    /// </summary>
    public const string vo_Hato_battle_01 = "vo_Hato_battle_01";
    public const string vo_Hato_battle_02 = "vo_Hato_battle_02";
    public const string vo_Hato_battle_03 = "vo_Hato_battle_03";
    public const string vo_Hato_battle_04 = "vo_Hato_battle_04";
    public const string vo_Hato_battle_05 = "vo_Hato_battle_05";
    public const string vo_Hato_battle_06 = "vo_Hato_battle_06";
    public const string vo_Hato_chara_01 = "vo_Hato_chara_01";
    public const string vo_Hato_chara_02 = "vo_Hato_chara_02";
    public const string vo_Hato_chara_03 = "vo_Hato_chara_03";
    public const string vo_Hato_chara_04 = "vo_Hato_chara_04";
    public const string vo_Hato_chara_05 = "vo_Hato_chara_05";
    public const string vo_Hato_chara_06 = "vo_Hato_chara_06";
    public const string vo_Hato_chara_07 = "vo_Hato_chara_07";
    public const string vo_Hato_chara_08 = "vo_Hato_chara_08";
    public const string vo_Hato_chara_09 = "vo_Hato_chara_09";
    public const string vo_Hato_dl_01 = "vo_Hato_dl_01";
    public const string vo_Hato_dl_02 = "vo_Hato_dl_02";
    public const string vo_Hato_home_01 = "vo_Hato_home_01";
    public const string vo_Hato_home_02 = "vo_Hato_home_02";
    public const string vo_Hato_home_03 = "vo_Hato_home_03";
    public const string vo_Hato_home_04 = "vo_Hato_home_04";
    public const string vo_Hato_home_05 = "vo_Hato_home_05";
    public const string vo_Hato_home_06 = "vo_Hato_home_06";
    public const string vo_Hato_home_07 = "vo_Hato_home_07";
    public const string vo_Hato_home_08 = "vo_Hato_home_08";
    public const string vo_Hato_home_09 = "vo_Hato_home_09";
    public const string vo_Hato_home_10 = "vo_Hato_home_10";
    public const string vo_Hato_home_11 = "vo_Hato_home_11";
    public const string vo_Hato_home_12 = "vo_Hato_home_12";
    public const string vo_Hato_home_13 = "vo_Hato_home_13";
    public const string vo_Hato_home_14 = "vo_Hato_home_14";
    public const string vo_Hato_home_15 = "vo_Hato_home_15";
    public const string vo_Hato_home_16 = "vo_Hato_home_16";
    public const string vo_Hato_home_17 = "vo_Hato_home_17";
    public const string vo_Hato_home_18 = "vo_Hato_home_18";
    public const string vo_Hato_home_19 = "vo_Hato_home_19";
    public const string vo_Hato_home_20 = "vo_Hato_home_20";
    public const string vo_Hato_other_01 = "vo_Hato_other_01";
    public const string vo_Hato_other_02 = "vo_Hato_other_02";
    public const string vo_Hato_other_03 = "vo_Hato_other_03";
    public const string vo_Hato_other_04 = "vo_Hato_other_04";
    public const string vo_Hato_pv_01 = "vo_Hato_pv_01";
    public const string vo_Hato_skill_01 = "vo_Hato_skill_01";
    public const string vo_Hato_skill_02 = "vo_Hato_skill_02";
    public const string vo_Hato_summon_01 = "vo_Hato_summon_01";
    /// <summary>
    /// Hiyo has the regular 45 names. In a list this uniform the line count is a quick check after
    /// an edit: the number of declarations for a name has to equal the number of array elements for
    /// it.
    /// </summary>
    public const string vo_Hiyo_battle_01 = "vo_Hiyo_battle_01";
    public const string vo_Hiyo_battle_02 = "vo_Hiyo_battle_02";
    public const string vo_Hiyo_battle_03 = "vo_Hiyo_battle_03";
    public const string vo_Hiyo_battle_04 = "vo_Hiyo_battle_04";
    public const string vo_Hiyo_battle_05 = "vo_Hiyo_battle_05";
    public const string vo_Hiyo_battle_06 = "vo_Hiyo_battle_06";
    public const string vo_Hiyo_chara_01 = "vo_Hiyo_chara_01";
    public const string vo_Hiyo_chara_02 = "vo_Hiyo_chara_02";
    public const string vo_Hiyo_chara_03 = "vo_Hiyo_chara_03";
    public const string vo_Hiyo_chara_04 = "vo_Hiyo_chara_04";
    public const string vo_Hiyo_chara_05 = "vo_Hiyo_chara_05";
    public const string vo_Hiyo_chara_06 = "vo_Hiyo_chara_06";
    public const string vo_Hiyo_chara_07 = "vo_Hiyo_chara_07";
    public const string vo_Hiyo_chara_08 = "vo_Hiyo_chara_08";
    public const string vo_Hiyo_chara_09 = "vo_Hiyo_chara_09";
    public const string vo_Hiyo_dl_01 = "vo_Hiyo_dl_01";
    public const string vo_Hiyo_dl_02 = "vo_Hiyo_dl_02";
    public const string vo_Hiyo_home_01 = "vo_Hiyo_home_01";
    public const string vo_Hiyo_home_02 = "vo_Hiyo_home_02";
    public const string vo_Hiyo_home_03 = "vo_Hiyo_home_03";
    public const string vo_Hiyo_home_04 = "vo_Hiyo_home_04";
    public const string vo_Hiyo_home_05 = "vo_Hiyo_home_05";
    public const string vo_Hiyo_home_06 = "vo_Hiyo_home_06";
    public const string vo_Hiyo_home_07 = "vo_Hiyo_home_07";
    public const string vo_Hiyo_home_08 = "vo_Hiyo_home_08";
    public const string vo_Hiyo_home_09 = "vo_Hiyo_home_09";
    public const string vo_Hiyo_home_10 = "vo_Hiyo_home_10";
    public const string vo_Hiyo_home_11 = "vo_Hiyo_home_11";
    public const string vo_Hiyo_home_12 = "vo_Hiyo_home_12";
    public const string vo_Hiyo_home_13 = "vo_Hiyo_home_13";
    public const string vo_Hiyo_home_14 = "vo_Hiyo_home_14";
    public const string vo_Hiyo_home_15 = "vo_Hiyo_home_15";
    public const string vo_Hiyo_home_16 = "vo_Hiyo_home_16";
    public const string vo_Hiyo_home_17 = "vo_Hiyo_home_17";
    public const string vo_Hiyo_home_18 = "vo_Hiyo_home_18";
    public const string vo_Hiyo_home_19 = "vo_Hiyo_home_19";
    public const string vo_Hiyo_home_20 = "vo_Hiyo_home_20";
    public const string vo_Hiyo_other_01 = "vo_Hiyo_other_01";
    public const string vo_Hiyo_other_02 = "vo_Hiyo_other_02";
    public const string vo_Hiyo_other_03 = "vo_Hiyo_other_03";
    public const string vo_Hiyo_other_04 = "vo_Hiyo_other_04";
    public const string vo_Hiyo_pv_01 = "vo_Hiyo_pv_01";
    public const string vo_Hiyo_skill_01 = "vo_Hiyo_skill_01";
    public const string vo_Hiyo_skill_02 = "vo_Hiyo_skill_02";
    public const string vo_Hiyo_summon_01 = "vo_Hiyo_summon_01";
    /// <summary>
    /// Isana has 46 names, one more than the regular set, and the difference lies in the other
    /// category, which has five entries instead of four.
    /// </summary>
    public const string vo_Isana_battle_01 = "vo_Isana_battle_01";
    public const string vo_Isana_battle_02 = "vo_Isana_battle_02";
    public const string vo_Isana_battle_03 = "vo_Isana_battle_03";
    public const string vo_Isana_battle_04 = "vo_Isana_battle_04";
    public const string vo_Isana_battle_05 = "vo_Isana_battle_05";
    public const string vo_Isana_battle_06 = "vo_Isana_battle_06";
    public const string vo_Isana_chara_01 = "vo_Isana_chara_01";
    public const string vo_Isana_chara_02 = "vo_Isana_chara_02";
    public const string vo_Isana_chara_03 = "vo_Isana_chara_03";
    public const string vo_Isana_chara_04 = "vo_Isana_chara_04";
    public const string vo_Isana_chara_05 = "vo_Isana_chara_05";
    public const string vo_Isana_chara_06 = "vo_Isana_chara_06";
    public const string vo_Isana_chara_07 = "vo_Isana_chara_07";
    public const string vo_Isana_chara_08 = "vo_Isana_chara_08";
    public const string vo_Isana_chara_09 = "vo_Isana_chara_09";
    public const string vo_Isana_dl_01 = "vo_Isana_dl_01";
    public const string vo_Isana_dl_02 = "vo_Isana_dl_02";
    public const string vo_Isana_home_01 = "vo_Isana_home_01";
    public const string vo_Isana_home_02 = "vo_Isana_home_02";
    public const string vo_Isana_home_03 = "vo_Isana_home_03";
    public const string vo_Isana_home_04 = "vo_Isana_home_04";
    public const string vo_Isana_home_05 = "vo_Isana_home_05";
    public const string vo_Isana_home_06 = "vo_Isana_home_06";
    public const string vo_Isana_home_07 = "vo_Isana_home_07";
    public const string vo_Isana_home_08 = "vo_Isana_home_08";
    public const string vo_Isana_home_09 = "vo_Isana_home_09";
    public const string vo_Isana_home_10 = "vo_Isana_home_10";
    public const string vo_Isana_home_11 = "vo_Isana_home_11";
    public const string vo_Isana_home_12 = "vo_Isana_home_12";
    public const string vo_Isana_home_13 = "vo_Isana_home_13";
    public const string vo_Isana_home_14 = "vo_Isana_home_14";
    public const string vo_Isana_home_15 = "vo_Isana_home_15";
    public const string vo_Isana_home_16 = "vo_Isana_home_16";
    public const string vo_Isana_home_17 = "vo_Isana_home_17";
    public const string vo_Isana_home_18 = "vo_Isana_home_18";
    public const string vo_Isana_home_19 = "vo_Isana_home_19";
    public const string vo_Isana_home_20 = "vo_Isana_home_20";
    /// <summary>
    /// The other category starts at 02 for this name and runs to 06. There is no vo_Isana_other_01,
    /// so a loop from 01 begins with an undeclared name, and a count of five does not mean that the
    /// last number is 05. Klaas, Koppe, Nagi, Oren, Totte and Zenma have the same range.
    /// </summary>
    public const string vo_Isana_other_02 = "vo_Isana_other_02";
    public const string vo_Isana_other_03 = "vo_Isana_other_03";
    public const string vo_Isana_other_04 = "vo_Isana_other_04";
    public const string vo_Isana_other_05 = "vo_Isana_other_05";
    public const string vo_Isana_other_06 = "vo_Isana_other_06";
    public const string vo_Isana_pv_01 = "vo_Isana_pv_01";
    public const string vo_Isana_skill_01 = "vo_Isana_skill_01";
    public const string vo_Isana_skill_02 = "vo_Isana_skill_02";
    public const string vo_Isana_summon_01 = "vo_Isana_summon_01";
    /// <summary>
    /// Kake comes before Klaas and Koppe by its second letter, a before l before o. Its 45 names
    /// follow the regular set, with other running from 01 to 04.
    /// </summary>
    public const string vo_Kake_battle_01 = "vo_Kake_battle_01";
    public const string vo_Kake_battle_02 = "vo_Kake_battle_02";
    public const string vo_Kake_battle_03 = "vo_Kake_battle_03";
    public const string vo_Kake_battle_04 = "vo_Kake_battle_04";
    public const string vo_Kake_battle_05 = "vo_Kake_battle_05";
    public const string vo_Kake_battle_06 = "vo_Kake_battle_06";
    public const string vo_Kake_chara_01 = "vo_Kake_chara_01";
    public const string vo_Kake_chara_02 = "vo_Kake_chara_02";
    public const string vo_Kake_chara_03 = "vo_Kake_chara_03";
    public const string vo_Kake_chara_04 = "vo_Kake_chara_04";
    public const string vo_Kake_chara_05 = "vo_Kake_chara_05";
    public const string vo_Kake_chara_06 = "vo_Kake_chara_06";
    public const string vo_Kake_chara_07 = "vo_Kake_chara_07";
    public const string vo_Kake_chara_08 = "vo_Kake_chara_08";
    public const string vo_Kake_chara_09 = "vo_Kake_chara_09";
    public const string vo_Kake_dl_01 = "vo_Kake_dl_01";
    public const string vo_Kake_dl_02 = "vo_Kake_dl_02";
    public const string vo_Kake_home_01 = "vo_Kake_home_01";
    public const string vo_Kake_home_02 = "vo_Kake_home_02";
    public const string vo_Kake_home_03 = "vo_Kake_home_03";
    public const string vo_Kake_home_04 = "vo_Kake_home_04";
    public const string vo_Kake_home_05 = "vo_Kake_home_05";
    public const string vo_Kake_home_06 = "vo_Kake_home_06";
    public const string vo_Kake_home_07 = "vo_Kake_home_07";
    public const string vo_Kake_home_08 = "vo_Kake_home_08";
    public const string vo_Kake_home_09 = "vo_Kake_home_09";
    public const string vo_Kake_home_10 = "vo_Kake_home_10";
    public const string vo_Kake_home_11 = "vo_Kake_home_11";
    public const string vo_Kake_home_12 = "vo_Kake_home_12";
    public const string vo_Kake_home_13 = "vo_Kake_home_13";
    public const string vo_Kake_home_14 = "vo_Kake_home_14";
    public const string vo_Kake_home_15 = "vo_Kake_home_15";
    public const string vo_Kake_home_16 = "vo_Kake_home_16";
    public const string vo_Kake_home_17 = "vo_Kake_home_17";
    public const string vo_Kake_home_18 = "vo_Kake_home_18";
    public const string vo_Kake_home_19 = "vo_Kake_home_19";
    public const string vo_Kake_home_20 = "vo_Kake_home_20";
    public const string vo_Kake_other_01 = "vo_Kake_other_01";
    public const string vo_Kake_other_02 = "vo_Kake_other_02";
    public const string vo_Kake_other_03 = "vo_Kake_other_03";
    public const string vo_Kake_other_04 = "vo_Kake_other_04";
    public const string vo_Kake_pv_01 = "vo_Kake_pv_01";
    public const string vo_Kake_skill_01 = "vo_Kake_skill_01";
    public const string vo_Kake_skill_02 = "vo_Kake_skill_02";
    public const string vo_Kake_summon_01 = "vo_Kake_summon_01";
    /// <summary>
    /// Klaas has 46 names, the same set as Isana. The blocks for names with this set are not
    /// adjacent, since the order goes by name and not by which categories a name has.
    /// </summary>
    public const string vo_Klaas_battle_01 = "vo_Klaas_battle_01";
    public const string vo_Klaas_battle_02 = "vo_Klaas_battle_02";
    public const string vo_Klaas_battle_03 = "vo_Klaas_battle_03";
    public const string vo_Klaas_battle_04 = "vo_Klaas_battle_04";
    public const string vo_Klaas_battle_05 = "vo_Klaas_battle_05";
    public const string vo_Klaas_battle_06 = "vo_Klaas_battle_06";
    public const string vo_Klaas_chara_01 = "vo_Klaas_chara_01";
    public const string vo_Klaas_chara_02 = "vo_Klaas_chara_02";
    public const string vo_Klaas_chara_03 = "vo_Klaas_chara_03";
    public const string vo_Klaas_chara_04 = "vo_Klaas_chara_04";
    public const string vo_Klaas_chara_05 = "vo_Klaas_chara_05";
    public const string vo_Klaas_chara_06 = "vo_Klaas_chara_06";
    public const string vo_Klaas_chara_07 = "vo_Klaas_chara_07";
    public const string vo_Klaas_chara_08 = "vo_Klaas_chara_08";
    public const string vo_Klaas_chara_09 = "vo_Klaas_chara_09";
    public const string vo_Klaas_dl_01 = "vo_Klaas_dl_01";
    public const string vo_Klaas_dl_02 = "vo_Klaas_dl_02";
    public const string vo_Klaas_home_01 = "vo_Klaas_home_01";
    public const string vo_Klaas_home_02 = "vo_Klaas_home_02";
    public const string vo_Klaas_home_03 = "vo_Klaas_home_03";
    public const string vo_Klaas_home_04 = "vo_Klaas_home_04";
    public const string vo_Klaas_home_05 = "vo_Klaas_home_05";
    public const string vo_Klaas_home_06 = "vo_Klaas_home_06";
    public const string vo_Klaas_home_07 = "vo_Klaas_home_07";
    public const string vo_Klaas_home_08 = "vo_Klaas_home_08";
    public const string vo_Klaas_home_09 = "vo_Klaas_home_09";
    public const string vo_Klaas_home_10 = "vo_Klaas_home_10";
    public const string vo_Klaas_home_11 = "vo_Klaas_home_11";
    public const string vo_Klaas_home_12 = "vo_Klaas_home_12";
    public const string vo_Klaas_home_13 = "vo_Klaas_home_13";
    public const string vo_Klaas_home_14 = "vo_Klaas_home_14";
    public const string vo_Klaas_home_15 = "vo_Klaas_home_15";
    public const string vo_Klaas_home_16 = "vo_Klaas_home_16";
    public const string vo_Klaas_home_17 = "vo_Klaas_home_17";
    public const string vo_Klaas_home_18 = "vo_Klaas_home_18";
    public const string vo_Klaas_home_19 = "vo_Klaas_home_19";
    public const string vo_Klaas_home_20 = "vo_Klaas_home_20";
    /// <summary>
    /// Here again the first other entry is 02. Renumbering it to start at 01 would change the text
    /// of the names, not just the identifiers, because each value repeats its identifier.
    /// </summary>
    public const string vo_Klaas_other_02 = "vo_Klaas_other_02";
    public const string vo_Klaas_other_03 = "vo_Klaas_other_03";
    public const string vo_Klaas_other_04 = "vo_Klaas_other_04";
    public const string vo_Klaas_other_05 = "vo_Klaas_other_05";
    public const string vo_Klaas_other_06 = "vo_Klaas_other_06";
    public const string vo_Klaas_pv_01 = "vo_Klaas_pv_01";
    public const string vo_Klaas_skill_01 = "vo_Klaas_skill_01";
    public const string vo_Klaas_skill_02 = "vo_Klaas_skill_02";
    public const string vo_Klaas_summon_01 = "vo_Klaas_summon_01";
    /// <summary>
    /// Koppe is the third name with the 46-entry set whose other category runs from 02 to 06. Its
    /// neighbours in the list, Klaas and Morga, show two different ranges for that category: 02 to
    /// 06 and 01 to 05.
    /// </summary>
    public const string vo_Koppe_battle_01 = "vo_Koppe_battle_01";
    public const string vo_Koppe_battle_02 = "vo_Koppe_battle_02";
    public const string vo_Koppe_battle_03 = "vo_Koppe_battle_03";
    public const string vo_Koppe_battle_04 = "vo_Koppe_battle_04";
    public const string vo_Koppe_battle_05 = "vo_Koppe_battle_05";
    public const string vo_Koppe_battle_06 = "vo_Koppe_battle_06";
    public const string vo_Koppe_chara_01 = "vo_Koppe_chara_01";
    public const string vo_Koppe_chara_02 = "vo_Koppe_chara_02";
    public const string vo_Koppe_chara_03 = "vo_Koppe_chara_03";
    public const string vo_Koppe_chara_04 = "vo_Koppe_chara_04";
    public const string vo_Koppe_chara_05 = "vo_Koppe_chara_05";
    public const string vo_Koppe_chara_06 = "vo_Koppe_chara_06";
    public const string vo_Koppe_chara_07 = "vo_Koppe_chara_07";
    public const string vo_Koppe_chara_08 = "vo_Koppe_chara_08";
    public const string vo_Koppe_chara_09 = "vo_Koppe_chara_09";
    public const string vo_Koppe_dl_01 = "vo_Koppe_dl_01";
    public const string vo_Koppe_dl_02 = "vo_Koppe_dl_02";
    public const string vo_Koppe_home_01 = "vo_Koppe_home_01";
    public const string vo_Koppe_home_02 = "vo_Koppe_home_02";
    public const string vo_Koppe_home_03 = "vo_Koppe_home_03";
    public const string vo_Koppe_home_04 = "vo_Koppe_home_04";
    public const string vo_Koppe_home_05 = "vo_Koppe_home_05";
    public const string vo_Koppe_home_06 = "vo_Koppe_home_06";
    public const string vo_Koppe_home_07 = "vo_Koppe_home_07";
    public const string vo_Koppe_home_08 = "vo_Koppe_home_08";
    public const string vo_Koppe_home_09 = "vo_Koppe_home_09";
    public const string vo_Koppe_home_10 = "vo_Koppe_home_10";
    public const string vo_Koppe_home_11 = "vo_Koppe_home_11";
    public const string vo_Koppe_home_12 = "vo_Koppe_home_12";
    public const string vo_Koppe_home_13 = "vo_Koppe_home_13";
    public const string vo_Koppe_home_14 = "vo_Koppe_home_14";
    public const string vo_Koppe_home_15 = "vo_Koppe_home_15";
    public const string vo_Koppe_home_16 = "vo_Koppe_home_16";
    public const string vo_Koppe_home_17 = "vo_Koppe_home_17";
    public const string vo_Koppe_home_18 = "vo_Koppe_home_18";
    public const string vo_Koppe_home_19 = "vo_Koppe_home_19";
    public const string vo_Koppe_home_20 = "vo_Koppe_home_20";
    /// <summary>
    /// The home names end at 20 and the next number is other_02, not other_01. Number ranges belong
    /// to a name and category together, so a table of ranges needs both as its key.
    /// </summary>
    public const string vo_Koppe_other_02 = "vo_Koppe_other_02";
    public const string vo_Koppe_other_03 = "vo_Koppe_other_03";
    public const string vo_Koppe_other_04 = "vo_Koppe_other_04";
    public const string vo_Koppe_other_05 = "vo_Koppe_other_05";
    public const string vo_Koppe_other_06 = "vo_Koppe_other_06";
    public const string vo_Koppe_pv_01 = "vo_Koppe_pv_01";
    public const string vo_Koppe_skill_01 = "vo_Koppe_skill_01";
    public const string vo_Koppe_skill_02 = "vo_Koppe_skill_02";
    public const string vo_Koppe_summon_01 = "vo_Koppe_summon_01";
    /// <summary>
    /// Morga has exactly the categories and counts of Ceres: 53 names with opeisho and vs, five
    /// other entries and no pv.
    /// </summary>
    public const string vo_Morga_battle_01 = "vo_Morga_battle_01";
    public const string vo_Morga_battle_02 = "vo_Morga_battle_02";
    public const string vo_Morga_battle_03 = "vo_Morga_battle_03";
    public const string vo_Morga_battle_04 = "vo_Morga_battle_04";
    public const string vo_Morga_battle_05 = "vo_Morga_battle_05";
    public const string vo_Morga_battle_06 = "vo_Morga_battle_06";
    public const string vo_Morga_chara_01 = "vo_Morga_chara_01";
    public const string vo_Morga_chara_02 = "vo_Morga_chara_02";
    public const string vo_Morga_chara_03 = "vo_Morga_chara_03";
    public const string vo_Morga_chara_04 = "vo_Morga_chara_04";
    public const string vo_Morga_chara_05 = "vo_Morga_chara_05";
    public const string vo_Morga_chara_06 = "vo_Morga_chara_06";
    public const string vo_Morga_chara_07 = "vo_Morga_chara_07";
    public const string vo_Morga_chara_08 = "vo_Morga_chara_08";
    public const string vo_Morga_chara_09 = "vo_Morga_chara_09";
    public const string vo_Morga_dl_01 = "vo_Morga_dl_01";
    public const string vo_Morga_dl_02 = "vo_Morga_dl_02";
    public const string vo_Morga_home_01 = "vo_Morga_home_01";
    public const string vo_Morga_home_02 = "vo_Morga_home_02";
    public const string vo_Morga_home_03 = "vo_Morga_home_03";
    public const string vo_Morga_home_04 = "vo_Morga_home_04";
    public const string vo_Morga_home_05 = "vo_Morga_home_05";
    public const string vo_Morga_home_06 = "vo_Morga_home_06";
    public const string vo_Morga_home_07 = "vo_Morga_home_07";
    public const string vo_Morga_home_08 = "vo_Morga_home_08";
    public const string vo_Morga_home_09 = "vo_Morga_home_09";
    public const string vo_Morga_home_10 = "vo_Morga_home_10";
    public const string vo_Morga_home_11 = "vo_Morga_home_11";
    public const string vo_Morga_home_12 = "vo_Morga_home_12";
    public const string vo_Morga_home_13 = "vo_Morga_home_13";
    public const string vo_Morga_home_14 = "vo_Morga_home_14";
    public const string vo_Morga_home_15 = "vo_Morga_home_15";
    public const string vo_Morga_home_16 = "vo_Morga_home_16";
    public const string vo_Morga_home_17 = "vo_Morga_home_17";
    public const string vo_Morga_home_18 = "vo_Morga_home_18";
    public const string vo_Morga_home_19 = "vo_Morga_home_19";
    public const string vo_Morga_home_20 = "vo_Morga_home_20";
    public const string vo_Morga_opeisho_01 = "vo_Morga_opeisho_01";
    /// <summary>
    /// For Morga other starts at 01 and ends at 05. Since opeisho_01 stands directly above, the two
    /// categories are told apart by their third part only, both having the number 01 next to each
    /// other.
    /// </summary>
    public const string vo_Morga_other_01 = "vo_Morga_other_01";
    public const string vo_Morga_other_02 = "vo_Morga_other_02";
    public const string vo_Morga_other_03 = "vo_Morga_other_03";
    public const string vo_Morga_other_04 = "vo_Morga_other_04";
    public const string vo_Morga_other_05 = "vo_Morga_other_05";
    /// <summary>
    /// Skill follows other directly here, because Morga has no pv entry to stand between them. Code
    /// that expects vo_, a name and pv_01 for each name finds none for Becca, Ceres, Morga and
    /// Weiss.
    /// </summary>
    public const string vo_Morga_skill_01 = "vo_Morga_skill_01";
    public const string vo_Morga_skill_02 = "vo_Morga_skill_02";
    public const string vo_Morga_summon_01 = "vo_Morga_summon_01";
    public const string vo_Morga_vs_01 = "vo_Morga_vs_01";
    public const string vo_Morga_vs_02 = "vo_Morga_vs_02";
    public const string vo_Morga_vs_03 = "vo_Morga_vs_03";
    public const string vo_Morga_vs_04 = "vo_Morga_vs_04";
    public const string vo_Morga_vs_05 = "vo_Morga_vs_05";
    public const string vo_Morga_vs_06 = "vo_Morga_vs_06";
    public const string vo_Morga_vs_07 = "vo_Morga_vs_07";
    /// <summary>
    /// Nagi has the 46-entry set of Isana, Klaas and Koppe. The name also occurs at the end of
    /// se_loginpoem_rainNagi, so a search for Nagi anywhere in the text returns an effect as well
    /// as the voices; searching for the prefix vo_Nagi_ avoids that.
    /// </summary>
    public const string vo_Nagi_battle_01 = "vo_Nagi_battle_01";
    public const string vo_Nagi_battle_02 = "vo_Nagi_battle_02";
    public const string vo_Nagi_battle_03 = "vo_Nagi_battle_03";
    public const string vo_Nagi_battle_04 = "vo_Nagi_battle_04";
    public const string vo_Nagi_battle_05 = "vo_Nagi_battle_05";
    public const string vo_Nagi_battle_06 = "vo_Nagi_battle_06";
    public const string vo_Nagi_chara_01 = "vo_Nagi_chara_01";
    public const string vo_Nagi_chara_02 = "vo_Nagi_chara_02";
    public const string vo_Nagi_chara_03 = "vo_Nagi_chara_03";
    public const string vo_Nagi_chara_04 = "vo_Nagi_chara_04";
    public const string vo_Nagi_chara_05 = "vo_Nagi_chara_05";
    public const string vo_Nagi_chara_06 = "vo_Nagi_chara_06";
    public const string vo_Nagi_chara_07 = "vo_Nagi_chara_07";
    public const string vo_Nagi_chara_08 = "vo_Nagi_chara_08";
    public const string vo_Nagi_chara_09 = "vo_Nagi_chara_09";
    public const string vo_Nagi_dl_01 = "vo_Nagi_dl_01";
    public const string vo_Nagi_dl_02 = "vo_Nagi_dl_02";
    public const string vo_Nagi_home_01 = "vo_Nagi_home_01";
    public const string vo_Nagi_home_02 = "vo_Nagi_home_02";
    public const string vo_Nagi_home_03 = "vo_Nagi_home_03";
    public const string vo_Nagi_home_04 = "vo_Nagi_home_04";
    public const string vo_Nagi_home_05 = "vo_Nagi_home_05";
    public const string vo_Nagi_home_06 = "vo_Nagi_home_06";
    public const string vo_Nagi_home_07 = "vo_Nagi_home_07";
    public const string vo_Nagi_home_08 = "vo_Nagi_home_08";
    public const string vo_Nagi_home_09 = "vo_Nagi_home_09";
    public const string vo_Nagi_home_10 = "vo_Nagi_home_10";
    public const string vo_Nagi_home_11 = "vo_Nagi_home_11";
    public const string vo_Nagi_home_12 = "vo_Nagi_home_12";
    public const string vo_Nagi_home_13 = "vo_Nagi_home_13";
    public const string vo_Nagi_home_14 = "vo_Nagi_home_14";
    public const string vo_Nagi_home_15 = "vo_Nagi_home_15";
    public const string vo_Nagi_home_16 = "vo_Nagi_home_16";
    public const string vo_Nagi_home_17 = "vo_Nagi_home_17";
    public const string vo_Nagi_home_18 = "vo_Nagi_home_18";
    public const string vo_Nagi_home_19 = "vo_Nagi_home_19";
    public const string vo_Nagi_home_20 = "vo_Nagi_home_20";
    public const string vo_Nagi_other_02 = "vo_Nagi_other_02";
    public const string vo_Nagi_other_03 = "vo_Nagi_other_03";
    public const string vo_Nagi_other_04 = "vo_Nagi_other_04";
    public const string vo_Nagi_other_05 = "vo_Nagi_other_05";
    public const string vo_Nagi_other_06 = "vo_Nagi_other_06";
    public const string vo_Nagi_pv_01 = "vo_Nagi_pv_01";
    public const string vo_Nagi_skill_01 = "vo_Nagi_skill_01";
    public const string vo_Nagi_skill_02 = "vo_Nagi_skill_02";
    public const string vo_Nagi_summon_01 = "vo_Nagi_summon_01";
    /// <summary>
    /// Oren precedes Oriel because the third letter is e against i. Both begin with Or, so a prefix
    /// shorter than vo_Ore or vo_Ori mixes the two sets.
    /// </summary>
    public const string vo_Oren_battle_01 = "vo_Oren_battle_01";
    public const string vo_Oren_battle_02 = "vo_Oren_battle_02";
    public const string vo_Oren_battle_03 = "vo_Oren_battle_03";
    public const string vo_Oren_battle_04 = "vo_Oren_battle_04";
    public const string vo_Oren_battle_05 = "vo_Oren_battle_05";
    public const string vo_Oren_battle_06 = "vo_Oren_battle_06";
    public const string vo_Oren_chara_01 = "vo_Oren_chara_01";
    public const string vo_Oren_chara_02 = "vo_Oren_chara_02";
    public const string vo_Oren_chara_03 = "vo_Oren_chara_03";
    public const string vo_Oren_chara_04 = "vo_Oren_chara_04";
    public const string vo_Oren_chara_05 = "vo_Oren_chara_05";
    public const string vo_Oren_chara_06 = "vo_Oren_chara_06";
    public const string vo_Oren_chara_07 = "vo_Oren_chara_07";
    public const string vo_Oren_chara_08 = "vo_Oren_chara_08";
    public const string vo_Oren_chara_09 = "vo_Oren_chara_09";
    public const string vo_Oren_dl_01 = "vo_Oren_dl_01";
    public const string vo_Oren_dl_02 = "vo_Oren_dl_02";
    public const string vo_Oren_home_01 = "vo_Oren_home_01";
    public const string vo_Oren_home_02 = "vo_Oren_home_02";
    public const string vo_Oren_home_03 = "vo_Oren_home_03";
    public const string vo_Oren_home_04 = "vo_Oren_home_04";
    public const string vo_Oren_home_05 = "vo_Oren_home_05";
    public const string vo_Oren_home_06 = "vo_Oren_home_06";
    public const string vo_Oren_home_07 = "vo_Oren_home_07";
    public const string vo_Oren_home_08 = "vo_Oren_home_08";
    public const string vo_Oren_home_09 = "vo_Oren_home_09";
    public const string vo_Oren_home_10 = "vo_Oren_home_10";
    public const string vo_Oren_home_11 = "vo_Oren_home_11";
    public const string vo_Oren_home_12 = "vo_Oren_home_12";
    public const string vo_Oren_home_13 = "vo_Oren_home_13";
    public const string vo_Oren_home_14 = "vo_Oren_home_14";
    public const string vo_Oren_home_15 = "vo_Oren_home_15";
    public const string vo_Oren_home_16 = "vo_Oren_home_16";
    public const string vo_Oren_home_17 = "vo_Oren_home_17";
    public const string vo_Oren_home_18 = "vo_Oren_home_18";
    public const string vo_Oren_home_19 = "vo_Oren_home_19";
    public const string vo_Oren_home_20 = "vo_Oren_home_20";
    public const string vo_Oren_other_02 = "vo_Oren_other_02";
    public const string vo_Oren_other_03 = "vo_Oren_other_03";
    public const string vo_Oren_other_04 = "vo_Oren_other_04";
    public const string vo_Oren_other_05 = "vo_Oren_other_05";
    public const string vo_Oren_other_06 = "vo_Oren_other_06";
    public const string vo_Oren_pv_01 = "vo_Oren_pv_01";
    public const string vo_Oren_skill_01 = "vo_Oren_skill_01";
    public const string vo_Oren_skill_02 = "vo_Oren_skill_02";
    public const string vo_Oren_summon_01 = "vo_Oren_summon_01";
    /// <summary>
    /// Oriel has the largest and least regular set: 97 names, with a single battle, chara and skill
    /// entry, three dl, four summon, a bazaar category of its own and a long kakeai series. Nothing
    /// about its ranges can be carried over from the other names.
    /// </summary>
    public const string vo_Oriel_battle_01 = "vo_Oriel_battle_01";
    /// <summary>
    /// The bazaar category occurs only for Oriel. It stands between battle and chara because battle
    /// and bazaar first differ at t against z.
    /// </summary>
    public const string vo_Oriel_bazaar_01 = "vo_Oriel_bazaar_01";
    public const string vo_Oriel_bazaar_02 = "vo_Oriel_bazaar_02";
    public const string vo_Oriel_bazaar_03 = "vo_Oriel_bazaar_03";
    public const string vo_Oriel_bazaar_04 = "vo_Oriel_bazaar_04";
    public const string vo_Oriel_bazaar_05 = "vo_Oriel_bazaar_05";
    public const string vo_Oriel_bazaar_06 = "vo_Oriel_bazaar_06";
    public const string vo_Oriel_chara_01 = "vo_Oriel_chara_01";
    public const string vo_Oriel_dl_01 = "vo_Oriel_dl_01";
    public const string vo_Oriel_dl_02 = "vo_Oriel_dl_02";
    public const string vo_Oriel_dl_03 = "vo_Oriel_dl_03";
    public const string vo_Oriel_home_01 = "vo_Oriel_home_01";
    /// <summary>
    /// A further _a after the number makes this a separate entry beside home_01. It sorts directly
    /// behind it, since home_01 is its beginning, and ahead of home_02, where the digits 1 and 2
    /// decide. Splitting at underscores gives five parts here instead of four, so parsing the last
    /// part as a number fails on it.
    /// </summary>
    public const string vo_Oriel_home_01_a = "vo_Oriel_home_01_a";
    public const string vo_Oriel_home_02 = "vo_Oriel_home_02";
    /// <summary>
    /// home_01, home_02 and kakeai_01 are the three numbers with an additional _a entry. As a
    /// result Oriel has 22 home names although the highest number is 20; position in the list and
    /// number no longer agree after the first entry.
    /// </summary>
    public const string vo_Oriel_home_02_a = "vo_Oriel_home_02_a";
    public const string vo_Oriel_home_03 = "vo_Oriel_home_03";
    public const string vo_Oriel_home_04 = "vo_Oriel_home_04";
    public const string vo_Oriel_home_05 = "vo_Oriel_home_05";
    public const string vo_Oriel_home_06 = "vo_Oriel_home_06";
    public const string vo_Oriel_home_07 = "vo_Oriel_home_07";
    public const string vo_Oriel_home_08 = "vo_Oriel_home_08";
    public const string vo_Oriel_home_09 = "vo_Oriel_home_09";
    public const string vo_Oriel_home_10 = "vo_Oriel_home_10";
    public const string vo_Oriel_home_11 = "vo_Oriel_home_11";
    public const string vo_Oriel_home_12 = "vo_Oriel_home_12";
    public const string vo_Oriel_home_13 = "vo_Oriel_home_13";
    public const string vo_Oriel_home_14 = "vo_Oriel_home_14";
    public const string vo_Oriel_home_15 = "vo_Oriel_home_15";
    public const string vo_Oriel_home_16 = "vo_Oriel_home_16";
    public const string vo_Oriel_home_17 = "vo_Oriel_home_17";
    public const string vo_Oriel_home_18 = "vo_Oriel_home_18";
    public const string vo_Oriel_home_19 = "vo_Oriel_home_19";
    public const string vo_Oriel_home_20 = "vo_Oriel_home_20";
    public const string vo_Oriel_kakeai_01 = "vo_Oriel_kakeai_01";
    /// <summary>
    /// The _a form also occurs once in the kakeai series, which therefore has 53 names for the
    /// numbers 01 to 52. For kakeai_02, the third name of the series, the index counted from zero
    /// is 2, not 1.
    /// </summary>
    public const string vo_Oriel_kakeai_01_a = "vo_Oriel_kakeai_01_a";
    public const string vo_Oriel_kakeai_02 = "vo_Oriel_kakeai_02";
    public const string vo_Oriel_kakeai_03 = "vo_Oriel_kakeai_03";
    public const string vo_Oriel_kakeai_04 = "vo_Oriel_kakeai_04";
    public const string vo_Oriel_kakeai_05 = "vo_Oriel_kakeai_05";
    public const string vo_Oriel_kakeai_06 = "vo_Oriel_kakeai_06";
    public const string vo_Oriel_kakeai_07 = "vo_Oriel_kakeai_07";
    public const string vo_Oriel_kakeai_08 = "vo_Oriel_kakeai_08";
    public const string vo_Oriel_kakeai_09 = "vo_Oriel_kakeai_09";
    public const string vo_Oriel_kakeai_10 = "vo_Oriel_kakeai_10";
    public const string vo_Oriel_kakeai_11 = "vo_Oriel_kakeai_11";
    public const string vo_Oriel_kakeai_12 = "vo_Oriel_kakeai_12";
    public const string vo_Oriel_kakeai_13 = "vo_Oriel_kakeai_13";
    public const string vo_Oriel_kakeai_14 = "vo_Oriel_kakeai_14";
    public const string vo_Oriel_kakeai_15 = "vo_Oriel_kakeai_15";
    public const string vo_Oriel_kakeai_16 = "vo_Oriel_kakeai_16";
    public const string vo_Oriel_kakeai_17 = "vo_Oriel_kakeai_17";
    public const string vo_Oriel_kakeai_18 = "vo_Oriel_kakeai_18";
    public const string vo_Oriel_kakeai_19 = "vo_Oriel_kakeai_19";
    public const string vo_Oriel_kakeai_20 = "vo_Oriel_kakeai_20";
    public const string vo_Oriel_kakeai_21 = "vo_Oriel_kakeai_21";
    public const string vo_Oriel_kakeai_22 = "vo_Oriel_kakeai_22";
    public const string vo_Oriel_kakeai_23 = "vo_Oriel_kakeai_23";
    public const string vo_Oriel_kakeai_24 = "vo_Oriel_kakeai_24";
    public const string vo_Oriel_kakeai_25 = "vo_Oriel_kakeai_25";
    public const string vo_Oriel_kakeai_26 = "vo_Oriel_kakeai_26";
    public const string vo_Oriel_kakeai_27 = "vo_Oriel_kakeai_27";
    public const string vo_Oriel_kakeai_28 = "vo_Oriel_kakeai_28";
    public const string vo_Oriel_kakeai_29 = "vo_Oriel_kakeai_29";
    public const string vo_Oriel_kakeai_30 = "vo_Oriel_kakeai_30";
    public const string vo_Oriel_kakeai_31 = "vo_Oriel_kakeai_31";
    public const string vo_Oriel_kakeai_32 = "vo_Oriel_kakeai_32";
    public const string vo_Oriel_kakeai_33 = "vo_Oriel_kakeai_33";
    public const string vo_Oriel_kakeai_34 = "vo_Oriel_kakeai_34";
    public const string vo_Oriel_kakeai_35 = "vo_Oriel_kakeai_35";
    public const string vo_Oriel_kakeai_36 = "vo_Oriel_kakeai_36";
    public const string vo_Oriel_kakeai_37 = "vo_Oriel_kakeai_37";
    public const string vo_Oriel_kakeai_38 = "vo_Oriel_kakeai_38";
    public const string vo_Oriel_kakeai_39 = "vo_Oriel_kakeai_39";
    public const string vo_Oriel_kakeai_40 = "vo_Oriel_kakeai_40";
    public const string vo_Oriel_kakeai_41 = "vo_Oriel_kakeai_41";
    public const string vo_Oriel_kakeai_42 = "vo_Oriel_kakeai_42";
    public const string vo_Oriel_kakeai_43 = "vo_Oriel_kakeai_43";
    public const string vo_Oriel_kakeai_44 = "vo_Oriel_kakeai_44";
    public const string vo_Oriel_kakeai_45 = "vo_Oriel_kakeai_45";
    public const string vo_Oriel_kakeai_46 = "vo_Oriel_kakeai_46";
    public const string vo_Oriel_kakeai_47 = "vo_Oriel_kakeai_47";
    public const string vo_Oriel_kakeai_48 = "vo_Oriel_kakeai_48";
    public const string vo_Oriel_kakeai_49 = "vo_Oriel_kakeai_49";
    public const string vo_Oriel_kakeai_50 = "vo_Oriel_kakeai_50";
    public const string vo_Oriel_kakeai_51 = "vo_Oriel_kakeai_51";
    /// <summary>
    /// 52 is the highest number in any category that belongs to a name. Two digits are enough up to
    /// 99; a 100 would sort between 10 and 11 and break the match between ordinal and numeric
    /// order.
    /// </summary>
    public const string vo_Oriel_kakeai_52 = "vo_Oriel_kakeai_52";
    public const string vo_Oriel_other_01 = "vo_Oriel_other_01";
    public const string vo_Oriel_other_02 = "vo_Oriel_other_02";
    public const string vo_Oriel_other_03 = "vo_Oriel_other_03";
    public const string vo_Oriel_other_04 = "vo_Oriel_other_04";
    public const string vo_Oriel_other_05 = "vo_Oriel_other_05";
    public const string vo_Oriel_pv_01 = "vo_Oriel_pv_01";
    public const string vo_Oriel_skill_01 = "vo_Oriel_skill_01";
    /// <summary>
    /// Four summon entries, where the other names that have this category stop at 01 or 02. They
    /// complete the count for Oriel: 1 + 6 + 1 + 3 + 22 + 53 + 5 + 1 + 1 + 4 = 97.
    /// </summary>
    public const string vo_Oriel_summon_01 = "vo_Oriel_summon_01";
    public const string vo_Oriel_summon_02 = "vo_Oriel_summon_02";
    public const string vo_Oriel_summon_03 = "vo_Oriel_summon_03";
    public const string vo_Oriel_summon_04 = "vo_Oriel_summon_04";
    /// <summary>
    /// Reigi returns to the regular pattern, with the same categories and counts as Azuku, Dorg and
    /// Utata: 46 names, four other entries from 01 and two summon entries.
    /// </summary>
    public const string vo_Reigi_battle_01 = "vo_Reigi_battle_01";
    public const string vo_Reigi_battle_02 = "vo_Reigi_battle_02";
    public const string vo_Reigi_battle_03 = "vo_Reigi_battle_03";
    public const string vo_Reigi_battle_04 = "vo_Reigi_battle_04";
    public const string vo_Reigi_battle_05 = "vo_Reigi_battle_05";
    public const string vo_Reigi_battle_06 = "vo_Reigi_battle_06";
    public const string vo_Reigi_chara_01 = "vo_Reigi_chara_01";
    public const string vo_Reigi_chara_02 = "vo_Reigi_chara_02";
    public const string vo_Reigi_chara_03 = "vo_Reigi_chara_03";
    public const string vo_Reigi_chara_04 = "vo_Reigi_chara_04";
    public const string vo_Reigi_chara_05 = "vo_Reigi_chara_05";
    public const string vo_Reigi_chara_06 = "vo_Reigi_chara_06";
    public const string vo_Reigi_chara_07 = "vo_Reigi_chara_07";
    public const string vo_Reigi_chara_08 = "vo_Reigi_chara_08";
    public const string vo_Reigi_chara_09 = "vo_Reigi_chara_09";
    public const string vo_Reigi_dl_01 = "vo_Reigi_dl_01";
    public const string vo_Reigi_dl_02 = "vo_Reigi_dl_02";
    public const string vo_Reigi_home_01 = "vo_Reigi_home_01";
    public const string vo_Reigi_home_02 = "vo_Reigi_home_02";
    public const string vo_Reigi_home_03 = "vo_Reigi_home_03";
    public const string vo_Reigi_home_04 = "vo_Reigi_home_04";
    public const string vo_Reigi_home_05 = "vo_Reigi_home_05";
    public const string vo_Reigi_home_06 = "vo_Reigi_home_06";
    public const string vo_Reigi_home_07 = "vo_Reigi_home_07";
    public const string vo_Reigi_home_08 = "vo_Reigi_home_08";
    public const string vo_Reigi_home_09 = "vo_Reigi_home_09";
    public const string vo_Reigi_home_10 = "vo_Reigi_home_10";
    public const string vo_Reigi_home_11 = "vo_Reigi_home_11";
    public const string vo_Reigi_home_12 = "vo_Reigi_home_12";
    public const string vo_Reigi_home_13 = "vo_Reigi_home_13";
    public const string vo_Reigi_home_14 = "vo_Reigi_home_14";
    public const string vo_Reigi_home_15 = "vo_Reigi_home_15";
    public const string vo_Reigi_home_16 = "vo_Reigi_home_16";
    public const string vo_Reigi_home_17 = "vo_Reigi_home_17";
    public const string vo_Reigi_home_18 = "vo_Reigi_home_18";
    public const string vo_Reigi_home_19 = "vo_Reigi_home_19";
    public const string vo_Reigi_home_20 = "vo_Reigi_home_20";
    public const string vo_Reigi_other_01 = "vo_Reigi_other_01";
    public const string vo_Reigi_other_02 = "vo_Reigi_other_02";
    public const string vo_Reigi_other_03 = "vo_Reigi_other_03";
    public const string vo_Reigi_other_04 = "vo_Reigi_other_04";
    public const string vo_Reigi_pv_01 = "vo_Reigi_pv_01";
    public const string vo_Reigi_skill_01 = "vo_Reigi_skill_01";
    public const string vo_Reigi_skill_02 = "vo_Reigi_skill_02";
    public const string vo_Reigi_summon_01 = "vo_Reigi_summon_01";
    public const string vo_Reigi_summon_02 = "vo_Reigi_summon_02";
    /// <summary>
    /// Toma, Totte and Tsugu follow one another by their first differing letter: m before t in the
    /// third place, then o before s in the second. Toma has the regular 45 names.
    /// </summary>
    public const string vo_Toma_battle_01 = "vo_Toma_battle_01";
    public const string vo_Toma_battle_02 = "vo_Toma_battle_02";
    public const string vo_Toma_battle_03 = "vo_Toma_battle_03";
    public const string vo_Toma_battle_04 = "vo_Toma_battle_04";
    public const string vo_Toma_battle_05 = "vo_Toma_battle_05";
    public const string vo_Toma_battle_06 = "vo_Toma_battle_06";
    public const string vo_Toma_chara_01 = "vo_Toma_chara_01";
    public const string vo_Toma_chara_02 = "vo_Toma_chara_02";
    public const string vo_Toma_chara_03 = "vo_Toma_chara_03";
    public const string vo_Toma_chara_04 = "vo_Toma_chara_04";
    public const string vo_Toma_chara_05 = "vo_Toma_chara_05";
    public const string vo_Toma_chara_06 = "vo_Toma_chara_06";
    public const string vo_Toma_chara_07 = "vo_Toma_chara_07";
    public const string vo_Toma_chara_08 = "vo_Toma_chara_08";
    public const string vo_Toma_chara_09 = "vo_Toma_chara_09";
    public const string vo_Toma_dl_01 = "vo_Toma_dl_01";
    public const string vo_Toma_dl_02 = "vo_Toma_dl_02";
    public const string vo_Toma_home_01 = "vo_Toma_home_01";
    public const string vo_Toma_home_02 = "vo_Toma_home_02";
    public const string vo_Toma_home_03 = "vo_Toma_home_03";
    public const string vo_Toma_home_04 = "vo_Toma_home_04";
    public const string vo_Toma_home_05 = "vo_Toma_home_05";
    public const string vo_Toma_home_06 = "vo_Toma_home_06";
    public const string vo_Toma_home_07 = "vo_Toma_home_07";
    public const string vo_Toma_home_08 = "vo_Toma_home_08";
    public const string vo_Toma_home_09 = "vo_Toma_home_09";
    public const string vo_Toma_home_10 = "vo_Toma_home_10";
    public const string vo_Toma_home_11 = "vo_Toma_home_11";
    public const string vo_Toma_home_12 = "vo_Toma_home_12";
    public const string vo_Toma_home_13 = "vo_Toma_home_13";
    public const string vo_Toma_home_14 = "vo_Toma_home_14";
    public const string vo_Toma_home_15 = "vo_Toma_home_15";
    public const string vo_Toma_home_16 = "vo_Toma_home_16";
    public const string vo_Toma_home_17 = "vo_Toma_home_17";
    public const string vo_Toma_home_18 = "vo_Toma_home_18";
    public const string vo_Toma_home_19 = "vo_Toma_home_19";
    public const string vo_Toma_home_20 = "vo_Toma_home_20";
    public const string vo_Toma_other_01 = "vo_Toma_other_01";
    public const string vo_Toma_other_02 = "vo_Toma_other_02";
    public const string vo_Toma_other_03 = "vo_Toma_other_03";
    public const string vo_Toma_other_04 = "vo_Toma_other_04";
    public const string vo_Toma_pv_01 = "vo_Toma_pv_01";
    public const string vo_Toma_skill_01 = "vo_Toma_skill_01";
    public const string vo_Toma_skill_02 = "vo_Toma_skill_02";
    public const string vo_Toma_summon_01 = "vo_Toma_summon_01";
    /// <summary>
    /// Totte has 46 names because its other category has five entries. Toma above and Tsugu below
    /// have four, so the three blocks can't be treated as copies of one another.
    /// </summary>
    public const string vo_Totte_battle_01 = "vo_Totte_battle_01";
    public const string vo_Totte_battle_02 = "vo_Totte_battle_02";
    public const string vo_Totte_battle_03 = "vo_Totte_battle_03";
    public const string vo_Totte_battle_04 = "vo_Totte_battle_04";
    public const string vo_Totte_battle_05 = "vo_Totte_battle_05";
    public const string vo_Totte_battle_06 = "vo_Totte_battle_06";
    public const string vo_Totte_chara_01 = "vo_Totte_chara_01";
    public const string vo_Totte_chara_02 = "vo_Totte_chara_02";
    public const string vo_Totte_chara_03 = "vo_Totte_chara_03";
    public const string vo_Totte_chara_04 = "vo_Totte_chara_04";
    public const string vo_Totte_chara_05 = "vo_Totte_chara_05";
    public const string vo_Totte_chara_06 = "vo_Totte_chara_06";
    public const string vo_Totte_chara_07 = "vo_Totte_chara_07";
    public const string vo_Totte_chara_08 = "vo_Totte_chara_08";
    public const string vo_Totte_chara_09 = "vo_Totte_chara_09";
    public const string vo_Totte_dl_01 = "vo_Totte_dl_01";
    public const string vo_Totte_dl_02 = "vo_Totte_dl_02";
    public const string vo_Totte_home_01 = "vo_Totte_home_01";
    public const string vo_Totte_home_02 = "vo_Totte_home_02";
    public const string vo_Totte_home_03 = "vo_Totte_home_03";
    public const string vo_Totte_home_04 = "vo_Totte_home_04";
    public const string vo_Totte_home_05 = "vo_Totte_home_05";
    public const string vo_Totte_home_06 = "vo_Totte_home_06";
    public const string vo_Totte_home_07 = "vo_Totte_home_07";
    public const string vo_Totte_home_08 = "vo_Totte_home_08";
    public const string vo_Totte_home_09 = "vo_Totte_home_09";
    public const string vo_Totte_home_10 = "vo_Totte_home_10";
    public const string vo_Totte_home_11 = "vo_Totte_home_11";
    public const string vo_Totte_home_12 = "vo_Totte_home_12";
    public const string vo_Totte_home_13 = "vo_Totte_home_13";
    public const string vo_Totte_home_14 = "vo_Totte_home_14";
    public const string vo_Totte_home_15 = "vo_Totte_home_15";
    public const string vo_Totte_home_16 = "vo_Totte_home_16";
    public const string vo_Totte_home_17 = "vo_Totte_home_17";
    public const string vo_Totte_home_18 = "vo_Totte_home_18";
    public const string vo_Totte_home_19 = "vo_Totte_home_19";
    public const string vo_Totte_home_20 = "vo_Totte_home_20";
    /// <summary>
    /// Between two names whose other category starts at 01, this one starts at 02 and ends at 06.
    /// The summon category has one entry here, so the total of 46 arises differently from that of
    /// Reigi or Utata.
    /// </summary>
    public const string vo_Totte_other_02 = "vo_Totte_other_02";
    public const string vo_Totte_other_03 = "vo_Totte_other_03";
    public const string vo_Totte_other_04 = "vo_Totte_other_04";
    public const string vo_Totte_other_05 = "vo_Totte_other_05";
    public const string vo_Totte_other_06 = "vo_Totte_other_06";
    public const string vo_Totte_pv_01 = "vo_Totte_pv_01";
    public const string vo_Totte_skill_01 = "vo_Totte_skill_01";
    public const string vo_Totte_skill_02 = "vo_Totte_skill_02";
    public const string vo_Totte_summon_01 = "vo_Totte_summon_01";
    /// <summary>
    /// Tsugu has the regular 45 names, the same set as Gasp, with other from 01 to 04 and one
    /// summon entry.
    /// </summary>
    public const string vo_Tsugu_battle_01 = "vo_Tsugu_battle_01";
    public const string vo_Tsugu_battle_02 = "vo_Tsugu_battle_02";
    public const string vo_Tsugu_battle_03 = "vo_Tsugu_battle_03";
    public const string vo_Tsugu_battle_04 = "vo_Tsugu_battle_04";
    public const string vo_Tsugu_battle_05 = "vo_Tsugu_battle_05";
    public const string vo_Tsugu_battle_06 = "vo_Tsugu_battle_06";
    public const string vo_Tsugu_chara_01 = "vo_Tsugu_chara_01";
    public const string vo_Tsugu_chara_02 = "vo_Tsugu_chara_02";
    public const string vo_Tsugu_chara_03 = "vo_Tsugu_chara_03";
    public const string vo_Tsugu_chara_04 = "vo_Tsugu_chara_04";
    public const string vo_Tsugu_chara_05 = "vo_Tsugu_chara_05";
    public const string vo_Tsugu_chara_06 = "vo_Tsugu_chara_06";
    public const string vo_Tsugu_chara_07 = "vo_Tsugu_chara_07";
    public const string vo_Tsugu_chara_08 = "vo_Tsugu_chara_08";
    public const string vo_Tsugu_chara_09 = "vo_Tsugu_chara_09";
    public const string vo_Tsugu_dl_01 = "vo_Tsugu_dl_01";
    public const string vo_Tsugu_dl_02 = "vo_Tsugu_dl_02";
    public const string vo_Tsugu_home_01 = "vo_Tsugu_home_01";
    public const string vo_Tsugu_home_02 = "vo_Tsugu_home_02";
    public const string vo_Tsugu_home_03 = "vo_Tsugu_home_03";
    public const string vo_Tsugu_home_04 = "vo_Tsugu_home_04";
    public const string vo_Tsugu_home_05 = "vo_Tsugu_home_05";
    public const string vo_Tsugu_home_06 = "vo_Tsugu_home_06";
    public const string vo_Tsugu_home_07 = "vo_Tsugu_home_07";
    public const string vo_Tsugu_home_08 = "vo_Tsugu_home_08";
    public const string vo_Tsugu_home_09 = "vo_Tsugu_home_09";
    public const string vo_Tsugu_home_10 = "vo_Tsugu_home_10";
    public const string vo_Tsugu_home_11 = "vo_Tsugu_home_11";
    public const string vo_Tsugu_home_12 = "vo_Tsugu_home_12";
    public const string vo_Tsugu_home_13 = "vo_Tsugu_home_13";
    public const string vo_Tsugu_home_14 = "vo_Tsugu_home_14";
    public const string vo_Tsugu_home_15 = "vo_Tsugu_home_15";
    public const string vo_Tsugu_home_16 = "vo_Tsugu_home_16";
    public const string vo_Tsugu_home_17 = "vo_Tsugu_home_17";
    public const string vo_Tsugu_home_18 = "vo_Tsugu_home_18";
    public const string vo_Tsugu_home_19 = "vo_Tsugu_home_19";
    public const string vo_Tsugu_home_20 = "vo_Tsugu_home_20";
    public const string vo_Tsugu_other_01 = "vo_Tsugu_other_01";
    public const string vo_Tsugu_other_02 = "vo_Tsugu_other_02";
    public const string vo_Tsugu_other_03 = "vo_Tsugu_other_03";
    public const string vo_Tsugu_other_04 = "vo_Tsugu_other_04";
    public const string vo_Tsugu_pv_01 = "vo_Tsugu_pv_01";
    public const string vo_Tsugu_skill_01 = "vo_Tsugu_skill_01";
    public const string vo_Tsugu_skill_02 = "vo_Tsugu_skill_02";
    public const string vo_Tsugu_summon_01 = "vo_Tsugu_summon_01";
    /// <summary>
    /// Utata is the last of the four names with exactly two summon entries, which brings it to 46
    /// names.
    /// </summary>
    public const string vo_Utata_battle_01 = "vo_Utata_battle_01";
    public const string vo_Utata_battle_02 = "vo_Utata_battle_02";
    public const string vo_Utata_battle_03 = "vo_Utata_battle_03";
    public const string vo_Utata_battle_04 = "vo_Utata_battle_04";
    public const string vo_Utata_battle_05 = "vo_Utata_battle_05";
    public const string vo_Utata_battle_06 = "vo_Utata_battle_06";
    public const string vo_Utata_chara_01 = "vo_Utata_chara_01";
    public const string vo_Utata_chara_02 = "vo_Utata_chara_02";
    public const string vo_Utata_chara_03 = "vo_Utata_chara_03";
    public const string vo_Utata_chara_04 = "vo_Utata_chara_04";
    public const string vo_Utata_chara_05 = "vo_Utata_chara_05";
    public const string vo_Utata_chara_06 = "vo_Utata_chara_06";
    public const string vo_Utata_chara_07 = "vo_Utata_chara_07";
    public const string vo_Utata_chara_08 = "vo_Utata_chara_08";
    public const string vo_Utata_chara_09 = "vo_Utata_chara_09";
    public const string vo_Utata_dl_01 = "vo_Utata_dl_01";
    public const string vo_Utata_dl_02 = "vo_Utata_dl_02";
    public const string vo_Utata_home_01 = "vo_Utata_home_01";
    public const string vo_Utata_home_02 = "vo_Utata_home_02";
    public const string vo_Utata_home_03 = "vo_Utata_home_03";
    public const string vo_Utata_home_04 = "vo_Utata_home_04";
    public const string vo_Utata_home_05 = "vo_Utata_home_05";
    public const string vo_Utata_home_06 = "vo_Utata_home_06";
    public const string vo_Utata_home_07 = "vo_Utata_home_07";
    public const string vo_Utata_home_08 = "vo_Utata_home_08";
    public const string vo_Utata_home_09 = "vo_Utata_home_09";
    public const string vo_Utata_home_10 = "vo_Utata_home_10";
    public const string vo_Utata_home_11 = "vo_Utata_home_11";
    public const string vo_Utata_home_12 = "vo_Utata_home_12";
    public const string vo_Utata_home_13 = "vo_Utata_home_13";
    public const string vo_Utata_home_14 = "vo_Utata_home_14";
    public const string vo_Utata_home_15 = "vo_Utata_home_15";
    public const string vo_Utata_home_16 = "vo_Utata_home_16";
    public const string vo_Utata_home_17 = "vo_Utata_home_17";
    public const string vo_Utata_home_18 = "vo_Utata_home_18";
    public const string vo_Utata_home_19 = "vo_Utata_home_19";
    public const string vo_Utata_home_20 = "vo_Utata_home_20";
    public const string vo_Utata_other_01 = "vo_Utata_other_01";
    public const string vo_Utata_other_02 = "vo_Utata_other_02";
    public const string vo_Utata_other_03 = "vo_Utata_other_03";
    public const string vo_Utata_other_04 = "vo_Utata_other_04";
    public const string vo_Utata_pv_01 = "vo_Utata_pv_01";
    public const string vo_Utata_skill_01 = "vo_Utata_skill_01";
    public const string vo_Utata_skill_02 = "vo_Utata_skill_02";
    public const string vo_Utata_summon_01 = "vo_Utata_summon_01";
    public const string vo_Utata_summon_02 = "vo_Utata_summon_02";
    /// <summary>
    /// Weiss has the set of Ceres and Morga: opeisho, five other entries, seven vs entries and no
    /// pv, 53 names together. The name also ends se_loginpoem_pencilWeiss, which a search without
    /// the vo_ prefix would return too.
    /// </summary>
    public const string vo_Weiss_battle_01 = "vo_Weiss_battle_01";
    public const string vo_Weiss_battle_02 = "vo_Weiss_battle_02";
    public const string vo_Weiss_battle_03 = "vo_Weiss_battle_03";
    public const string vo_Weiss_battle_04 = "vo_Weiss_battle_04";
    public const string vo_Weiss_battle_05 = "vo_Weiss_battle_05";
    public const string vo_Weiss_battle_06 = "vo_Weiss_battle_06";
    public const string vo_Weiss_chara_01 = "vo_Weiss_chara_01";
    public const string vo_Weiss_chara_02 = "vo_Weiss_chara_02";
    public const string vo_Weiss_chara_03 = "vo_Weiss_chara_03";
    public const string vo_Weiss_chara_04 = "vo_Weiss_chara_04";
    public const string vo_Weiss_chara_05 = "vo_Weiss_chara_05";
    public const string vo_Weiss_chara_06 = "vo_Weiss_chara_06";
    public const string vo_Weiss_chara_07 = "vo_Weiss_chara_07";
    public const string vo_Weiss_chara_08 = "vo_Weiss_chara_08";
    public const string vo_Weiss_chara_09 = "vo_Weiss_chara_09";
    public const string vo_Weiss_dl_01 = "vo_Weiss_dl_01";
    public const string vo_Weiss_dl_02 = "vo_Weiss_dl_02";
    public const string vo_Weiss_home_01 = "vo_Weiss_home_01";
    public const string vo_Weiss_home_02 = "vo_Weiss_home_02";
    public const string vo_Weiss_home_03 = "vo_Weiss_home_03";
    public const string vo_Weiss_home_04 = "vo_Weiss_home_04";
    public const string vo_Weiss_home_05 = "vo_Weiss_home_05";
    public const string vo_Weiss_home_06 = "vo_Weiss_home_06";
    public const string vo_Weiss_home_07 = "vo_Weiss_home_07";
    public const string vo_Weiss_home_08 = "vo_Weiss_home_08";
    public const string vo_Weiss_home_09 = "vo_Weiss_home_09";
    public const string vo_Weiss_home_10 = "vo_Weiss_home_10";
    public const string vo_Weiss_home_11 = "vo_Weiss_home_11";
    public const string vo_Weiss_home_12 = "vo_Weiss_home_12";
    public const string vo_Weiss_home_13 = "vo_Weiss_home_13";
    public const string vo_Weiss_home_14 = "vo_Weiss_home_14";
    public const string vo_Weiss_home_15 = "vo_Weiss_home_15";
    public const string vo_Weiss_home_16 = "vo_Weiss_home_16";
    public const string vo_Weiss_home_17 = "vo_Weiss_home_17";
    public const string vo_Weiss_home_18 = "vo_Weiss_home_18";
    public const string vo_Weiss_home_19 = "vo_Weiss_home_19";
    public const string vo_Weiss_home_20 = "vo_Weiss_home_20";
    public const string vo_Weiss_opeisho_01 = "vo_Weiss_opeisho_01";
    public const string vo_Weiss_other_01 = "vo_Weiss_other_01";
    public const string vo_Weiss_other_02 = "vo_Weiss_other_02";
    public const string vo_Weiss_other_03 = "vo_Weiss_other_03";
    public const string vo_Weiss_other_04 = "vo_Weiss_other_04";
    public const string vo_Weiss_other_05 = "vo_Weiss_other_05";
    public const string vo_Weiss_skill_01 = "vo_Weiss_skill_01";
    public const string vo_Weiss_skill_02 = "vo_Weiss_skill_02";
    public const string vo_Weiss_summon_01 = "vo_Weiss_summon_01";
    /// <summary>
    /// These seven entries are the last of the vs category in the list. Over the four names that
    /// have it, the category amounts to 4 × 7 = 28 entries.
    /// </summary>
    public const string vo_Weiss_vs_01 = "vo_Weiss_vs_01";
    public const string vo_Weiss_vs_02 = "vo_Weiss_vs_02";
    public const string vo_Weiss_vs_03 = "vo_Weiss_vs_03";
    public const string vo_Weiss_vs_04 = "vo_Weiss_vs_04";
    public const string vo_Weiss_vs_05 = "vo_Weiss_vs_05";
    public const string vo_Weiss_vs_06 = "vo_Weiss_vs_06";
    public const string vo_Weiss_vs_07 = "vo_Weiss_vs_07";
    /// <summary>
    /// Yuzu has the regular 45 names. It stands between Weiss and Zenma by its first letter, which
    /// is decided before any category or number is looked at.
    /// </summary>
    public const string vo_Yuzu_battle_01 = "vo_Yuzu_battle_01";
    public const string vo_Yuzu_battle_02 = "vo_Yuzu_battle_02";
    public const string vo_Yuzu_battle_03 = "vo_Yuzu_battle_03";
    public const string vo_Yuzu_battle_04 = "vo_Yuzu_battle_04";
    public const string vo_Yuzu_battle_05 = "vo_Yuzu_battle_05";
    public const string vo_Yuzu_battle_06 = "vo_Yuzu_battle_06";
    public const string vo_Yuzu_chara_01 = "vo_Yuzu_chara_01";
    public const string vo_Yuzu_chara_02 = "vo_Yuzu_chara_02";
    public const string vo_Yuzu_chara_03 = "vo_Yuzu_chara_03";
    public const string vo_Yuzu_chara_04 = "vo_Yuzu_chara_04";
    public const string vo_Yuzu_chara_05 = "vo_Yuzu_chara_05";
    public const string vo_Yuzu_chara_06 = "vo_Yuzu_chara_06";
    public const string vo_Yuzu_chara_07 = "vo_Yuzu_chara_07";
    public const string vo_Yuzu_chara_08 = "vo_Yuzu_chara_08";
    public const string vo_Yuzu_chara_09 = "vo_Yuzu_chara_09";
    public const string vo_Yuzu_dl_01 = "vo_Yuzu_dl_01";
    public const string vo_Yuzu_dl_02 = "vo_Yuzu_dl_02";
    public const string vo_Yuzu_home_01 = "vo_Yuzu_home_01";
    public const string vo_Yuzu_home_02 = "vo_Yuzu_home_02";
    public const string vo_Yuzu_home_03 = "vo_Yuzu_home_03";
    public const string vo_Yuzu_home_04 = "vo_Yuzu_home_04";
    public const string vo_Yuzu_home_05 = "vo_Yuzu_home_05";
    public const string vo_Yuzu_home_06 = "vo_Yuzu_home_06";
    public const string vo_Yuzu_home_07 = "vo_Yuzu_home_07";
    public const string vo_Yuzu_home_08 = "vo_Yuzu_home_08";
    public const string vo_Yuzu_home_09 = "vo_Yuzu_home_09";
    public const string vo_Yuzu_home_10 = "vo_Yuzu_home_10";
    public const string vo_Yuzu_home_11 = "vo_Yuzu_home_11";
    public const string vo_Yuzu_home_12 = "vo_Yuzu_home_12";
    public const string vo_Yuzu_home_13 = "vo_Yuzu_home_13";
    public const string vo_Yuzu_home_14 = "vo_Yuzu_home_14";
    public const string vo_Yuzu_home_15 = "vo_Yuzu_home_15";
    public const string vo_Yuzu_home_16 = "vo_Yuzu_home_16";
    public const string vo_Yuzu_home_17 = "vo_Yuzu_home_17";
    public const string vo_Yuzu_home_18 = "vo_Yuzu_home_18";
    public const string vo_Yuzu_home_19 = "vo_Yuzu_home_19";
    public const string vo_Yuzu_home_20 = "vo_Yuzu_home_20";
    public const string vo_Yuzu_other_01 = "vo_Yuzu_other_01";
    public const string vo_Yuzu_other_02 = "vo_Yuzu_other_02";
    public const string vo_Yuzu_other_03 = "vo_Yuzu_other_03";
    public const string vo_Yuzu_other_04 = "vo_Yuzu_other_04";
    public const string vo_Yuzu_pv_01 = "vo_Yuzu_pv_01";
    public const string vo_Yuzu_skill_01 = "vo_Yuzu_skill_01";
    public const string vo_Yuzu_skill_02 = "vo_Yuzu_skill_02";
    public const string vo_Yuzu_summon_01 = "vo_Yuzu_summon_01";
    /// <summary>
    /// Zenma is the last capitalised name. A new name goes above or below it by ordinal comparison,
    /// but in any case ahead of the vo_op names, as long as it begins with a capital.
    /// </summary>
    public const string vo_Zenma_battle_01 = "vo_Zenma_battle_01";
    public const string vo_Zenma_battle_02 = "vo_Zenma_battle_02";
    public const string vo_Zenma_battle_03 = "vo_Zenma_battle_03";
    public const string vo_Zenma_battle_04 = "vo_Zenma_battle_04";
    public const string vo_Zenma_battle_05 = "vo_Zenma_battle_05";
    public const string vo_Zenma_battle_06 = "vo_Zenma_battle_06";
    public const string vo_Zenma_chara_01 = "vo_Zenma_chara_01";
    public const string vo_Zenma_chara_02 = "vo_Zenma_chara_02";
    public const string vo_Zenma_chara_03 = "vo_Zenma_chara_03";
    public const string vo_Zenma_chara_04 = "vo_Zenma_chara_04";
    public const string vo_Zenma_chara_05 = "vo_Zenma_chara_05";
    public const string vo_Zenma_chara_06 = "vo_Zenma_chara_06";
    public const string vo_Zenma_chara_07 = "vo_Zenma_chara_07";
    public const string vo_Zenma_chara_08 = "vo_Zenma_chara_08";
    public const string vo_Zenma_chara_09 = "vo_Zenma_chara_09";
    public const string vo_Zenma_dl_01 = "vo_Zenma_dl_01";
    public const string vo_Zenma_dl_02 = "vo_Zenma_dl_02";
    public const string vo_Zenma_home_01 = "vo_Zenma_home_01";
    public const string vo_Zenma_home_02 = "vo_Zenma_home_02";
    public const string vo_Zenma_home_03 = "vo_Zenma_home_03";
    public const string vo_Zenma_home_04 = "vo_Zenma_home_04";
    public const string vo_Zenma_home_05 = "vo_Zenma_home_05";
    public const string vo_Zenma_home_06 = "vo_Zenma_home_06";
    public const string vo_Zenma_home_07 = "vo_Zenma_home_07";
    public const string vo_Zenma_home_08 = "vo_Zenma_home_08";
    public const string vo_Zenma_home_09 = "vo_Zenma_home_09";
    public const string vo_Zenma_home_10 = "vo_Zenma_home_10";
    public const string vo_Zenma_home_11 = "vo_Zenma_home_11";
    public const string vo_Zenma_home_12 = "vo_Zenma_home_12";
    public const string vo_Zenma_home_13 = "vo_Zenma_home_13";
    public const string vo_Zenma_home_14 = "vo_Zenma_home_14";
    public const string vo_Zenma_home_15 = "vo_Zenma_home_15";
    public const string vo_Zenma_home_16 = "vo_Zenma_home_16";
    public const string vo_Zenma_home_17 = "vo_Zenma_home_17";
    public const string vo_Zenma_home_18 = "vo_Zenma_home_18";
    public const string vo_Zenma_home_19 = "vo_Zenma_home_19";
    public const string vo_Zenma_home_20 = "vo_Zenma_home_20";
    /// <summary>
    /// The last of the seven sets whose other category starts at 02. Together these sets have 7 × 5
    /// = 35 entries in that category and none of them is numbered 01.
    /// </summary>
    public const string vo_Zenma_other_02 = "vo_Zenma_other_02";
    public const string vo_Zenma_other_03 = "vo_Zenma_other_03";
    public const string vo_Zenma_other_04 = "vo_Zenma_other_04";
    public const string vo_Zenma_other_05 = "vo_Zenma_other_05";
    public const string vo_Zenma_other_06 = "vo_Zenma_other_06";
    public const string vo_Zenma_pv_01 = "vo_Zenma_pv_01";
    public const string vo_Zenma_skill_01 = "vo_Zenma_skill_01";
    public const string vo_Zenma_skill_02 = "vo_Zenma_skill_02";
    public const string vo_Zenma_summon_01 = "vo_Zenma_summon_01";
    /// <summary>
    /// The vo_op names have only three parts: a lower-case op stands where the others have a name,
    /// and the number follows without a category. Code that reads a fourth part has to allow for
    /// its absence here. They come last because lower-case o (0x6F) is above the capitals; in an
    /// order that ignores case they would fall between Nagi and Oren.
    /// </summary>
    public const string vo_op_01 = "vo_op_01";
    public const string vo_op_02 = "vo_op_02";
    public const string vo_op_03 = "vo_op_03";
    public const string vo_op_04 = "vo_op_04";
    public const string vo_op_05 = "vo_op_05";
    public const string vo_op_06 = "vo_op_06";
    public const string vo_op_07 = "vo_op_07";
    public const string vo_op_08 = "vo_op_08";
    public const string vo_op_09 = "vo_op_09";
    /// <summary>
    /// From here the number begins with a non-zero digit. The padded form 01 to 09 above keeps this
    /// entry behind vo_op_09; formatting the number with two digits, as in ToString("00"),
    /// reproduces the text for the whole series.
    /// </summary>
    public const string vo_op_10 = "vo_op_10";
    public const string vo_op_11 = "vo_op_11";
    public const string vo_op_12 = "vo_op_12";
    public const string vo_op_13 = "vo_op_13";
    public const string vo_op_14 = "vo_op_14";
    public const string vo_op_15 = "vo_op_15";
    public const string vo_op_16 = "vo_op_16";
    public const string vo_op_17 = "vo_op_17";
    public const string vo_op_18 = "vo_op_18";
    public const string vo_op_19 = "vo_op_19";
    public const string vo_op_20 = "vo_op_20";
    public const string vo_op_21 = "vo_op_21";
    public const string vo_op_22 = "vo_op_22";
    public const string vo_op_23 = "vo_op_23";
    public const string vo_op_24 = "vo_op_24";
    public const string vo_op_25 = "vo_op_25";
    public const string vo_op_26 = "vo_op_26";
    public const string vo_op_27 = "vo_op_27";
    public const string vo_op_28 = "vo_op_28";
    public const string vo_op_29 = "vo_op_29";
    public const string vo_op_30 = "vo_op_30";
    public const string vo_op_31 = "vo_op_31";
    public const string vo_op_32 = "vo_op_32";
    public const string vo_op_33 = "vo_op_33";
    public const string vo_op_34 = "vo_op_34";
    public const string vo_op_35 = "vo_op_35";
    public const string vo_op_36 = "vo_op_36";
    public const string vo_op_37 = "vo_op_37";
    public const string vo_op_38 = "vo_op_38";
    public const string vo_op_39 = "vo_op_39";
    public const string vo_op_40 = "vo_op_40";
    public const string vo_op_41 = "vo_op_41";
    public const string vo_op_42 = "vo_op_42";
    public const string vo_op_43 = "vo_op_43";
    public const string vo_op_44 = "vo_op_44";
    public const string vo_op_45 = "vo_op_45";
    public const string vo_op_46 = "vo_op_46";
    public const string vo_op_47 = "vo_op_47";
    public const string vo_op_48 = "vo_op_48";
    public const string vo_op_49 = "vo_op_49";
    public const string vo_op_50 = "vo_op_50";
    public const string vo_op_51 = "vo_op_51";
    public const string vo_op_52 = "vo_op_52";
    public const string vo_op_53 = "vo_op_53";
    public const string vo_op_54 = "vo_op_54";
    public const string vo_op_55 = "vo_op_55";
    public const string vo_op_56 = "vo_op_56";
    public const string vo_op_57 = "vo_op_57";
    public const string vo_op_58 = "vo_op_58";
    public const string vo_op_59 = "vo_op_59";
    public const string vo_op_60 = "vo_op_60";
    public const string vo_op_61 = "vo_op_61";
    public const string vo_op_62 = "vo_op_62";
    public const string vo_op_63 = "vo_op_63";
    public const string vo_op_64 = "vo_op_64";
    public const string vo_op_65 = "vo_op_65";
    public const string vo_op_66 = "vo_op_66";
    public const string vo_op_67 = "vo_op_67";
    public const string vo_op_68 = "vo_op_68";
    public const string vo_op_69 = "vo_op_69";
    public const string vo_op_70 = "vo_op_70";
    public const string vo_op_71 = "vo_op_71";
    public const string vo_op_72 = "vo_op_72";
    public const string vo_op_73 = "vo_op_73";
    public const string vo_op_74 = "vo_op_74";
    public const string vo_op_75 = "vo_op_75";
    public const string vo_op_76 = "vo_op_76";
    public const string vo_op_77 = "vo_op_77";
    public const string vo_op_78 = "vo_op_78";
    public const string vo_op_79 = "vo_op_79";
    public const string vo_op_80 = "vo_op_80";
    /// <summary>
    /// The series runs from 01 to 81 without a gap and ends the declarations. There are 437 effects
    /// and 1319 voices, 1756 constants in all, and the array below is meant to list each of them
    /// once in this same order. A new constant appended here at the end would usually be out of
    /// order; find its place by ordinal comparison first and then insert it at the matching place
    /// in the array.
    /// </summary>
    public const string vo_op_81 = "vo_op_81";

    /// <summary>In ordinal order, without repeats.</summary>
    public static readonly string[] names =
    [
        se_battleunit_1013_attack,
        se_battleunit_1014_attack,
        se_battleunit_1015_attack,
        se_battleunit_1016_attack,
        se_battleunit_1017_attack,
        se_battleunit_1018_attack,
        se_battleunit_1019_attack,
        se_battleunit_1020_attack,
        se_battleunit_1021_attack,
        se_battleunit_1022_attack,
        se_battleunit_1023_attack,
        se_battleunit_1024_attack,
        se_battleunit_1025_attack,
        se_battleunit_1026_attack,
        se_battleunit_1027_attack,
        se_battleunit_1028_attack,
        se_battleunit_1029_attack,
        se_battleunit_1030_attack,
        se_battleunit_1031_attack,
        se_battleunit_1032_attack,
        se_battleunit_1033_attack,
        se_battleunit_1034_attack,
        se_battleunit_1035_attack,
        se_battleunit_1036_attack,
        se_battleunit_1037_attack,
        se_battleunit_1038_attack,
        se_battleunit_1039_attack,
        se_battleunit_2001_attack,
        se_battleunit_2002_attack,
        se_battleunit_2003_attack,
        se_battleunit_2004_attack,
        se_battleunit_2005_attack,
        se_battleunit_2006_attack,
        se_battleunit_2007_attack,
        se_battleunit_2008_attack,
        se_battleunit_2009_attack,
        se_battleunit_2010_attack,
        se_battleunit_2011_attack,
        se_battleunit_2012_attack,
        se_battleunit_2013_attack,
        se_battleunit_2014_attack,
        se_battleunit_2015_attack,
        se_battleunit_2016_attack,
        se_battleunit_2017_attack,
        se_battleunit_2018_attack,
        se_battleunit_2019_attack,
        se_battleunit_3001_attack,
        se_battleunit_3002_attack,
        se_battleunit_3003_attack,
        se_battleunit_3004_attack,
        se_battleunit_3005_attack,
        se_battleunit_3006_attack,
        se_battleunit_3007_attack,
        se_battleunit_3008_attack,
        se_battleunit_3009_attack,
        se_battleunit_3010_attack,
        se_battleunit_3011_attack,
        se_battleunit_3012_attack,
        se_battleunit_3013_attack,
        se_battleunit_3014_attack,
        se_battleunit_3015_attack,
        se_battleunit_3016_attack,
        se_battleunit_3017_attack,
        se_battleunit_3018_attack,
        se_battleunit_3019_attack,
        se_battleunit_3020_attack,
        se_battleunit_3021_attack,
        se_battleunit_3022_attack,
        se_battleunit_3023_attack,
        se_battleunit_3024_attack,
        se_battleunit_3025_attack,
        se_battleunit_3026_attack,
        se_battleunit_4001_attack,
        se_battleunit_4002_attack,
        se_battleunit_4003_attack,
        se_battleunit_4004_attack,
        se_battleunit_4005_attack,
        se_battleunit_4006_attack,
        se_battleunit_4007_attack,
        se_battleunit_4008_attack,
        se_battleunit_4009_attack,
        se_battleunit_5001_attack,
        se_battleunit_5002_attack,
        se_battleunit_5003_attack,
        se_battleunit_5004_attack,
        se_chip_1001_attack,
        se_chip_1001_magic,
        se_chip_1002_attack,
        se_chip_1002_magic,
        se_chip_1003_attack,
        se_chip_1003_magic,
        se_chip_1004_attack,
        se_chip_1004_magic,
        se_chip_1005_1_attack,
        se_chip_1005_1_magic,
        se_chip_1005_2_attack,
        se_chip_1005_2_magic,
        se_chip_1006_1_attack,
        se_chip_1006_1_magic,
        se_chip_1006_2_attack,
        se_chip_1006_2_magic,
        se_chip_1007_1_attack,
        se_chip_1007_1_magic,
        se_chip_1007_2_attack,
        se_chip_1007_2_magic,
        se_chip_1008_1_attack,
        se_chip_1008_1_magic,
        se_chip_1008_2_attack,
        se_chip_1008_2_magic,
        se_chip_1009_1_attack,
        se_chip_1009_1_magic,
        se_chip_1009_2_attack,
        se_chip_1009_2_magic,
        se_chip_1010_1_attack,
        se_chip_1010_1_magic,
        se_chip_1010_2_attack,
        se_chip_1010_2_magic,
        se_chip_1011_attack,
        se_chip_1011_magic,
        se_chip_1012_attack,
        se_chip_1012_magic,
        se_chip_1013_attack,
        se_chip_1013_magic,
        se_chip_1014_attack,
        se_chip_1014_magic,
        se_chip_1015_attack,
        se_chip_1015_magic,
        se_chip_1016_attack,
        se_chip_1016_magic,
        se_chip_1017_attack,
        se_chip_1017_magic,
        se_chip_1018_attack,
        se_chip_1018_magic,
        se_chip_1019_attack,
        se_chip_1019_magic,
        se_chip_1020_attack,
        se_chip_1020_magic,
        se_chip_1021_attack,
        se_chip_1021_magic,
        se_chip_1022_attack,
        se_chip_1022_magic,
        se_chip_1023_attack,
        se_chip_1023_magic,
        se_chip_1024_attack,
        se_chip_1024_magic,
        se_chip_1025_attack,
        se_chip_1025_magic,
        se_chip_1026_attack,
        se_chip_1026_magic,
        se_chip_1027_attack,
        se_chip_1027_magic,
        se_chip_1028_attack,
        se_chip_1029_attack,
        se_chip_1030_attack,
        se_chip_1031_attack,
        se_chip_1032_attack,
        se_chip_1033_attack,
        se_chip_1034_attack,
        se_chip_1035_attack,
        se_chip_1036_attack,
        se_chip_1037_attack,
        se_chip_1038_attack,
        se_chip_91013_attack,
        se_chip_91014_attack,
        se_chip_91015_attack,
        se_chip_91016_attack,
        se_chip_91017_attack,
        se_chip_91018_attack,
        se_chip_91019_attack,
        se_chip_91020_attack,
        se_chip_91021_attack,
        se_chip_91022_attack,
        se_chip_91023_attack,
        se_chip_91024_attack,
        se_chip_91025_attack,
        se_chip_91026_attack,
        se_chip_91027_attack,
        se_chip_91028_attack,
        se_chip_91029_attack,
        se_chip_91030_attack,
        se_chip_91031_attack,
        se_chip_91032_attack,
        se_chip_91033_attack,
        se_ef_Icicle,
        se_ef_absorb,
        se_ef_acid,
        se_ef_air,
        se_ef_anchor,
        se_ef_arrow,
        se_ef_arrow_rain,
        se_ef_ash,
        se_ef_assasinedge,
        se_ef_aura,
        se_ef_axe,
        se_ef_bark,
        se_ef_barrage,
        se_ef_barrier,
        se_ef_bell,
        se_ef_bite,
        se_ef_blade,
        se_ef_blast,
        se_ef_blaze,
        se_ef_blessing,
        se_ef_blink,
        se_ef_blizzard,
        se_ef_bloom,
        se_ef_bolt,
        se_ef_bomb,
        se_ef_bone,
        se_ef_book,
        se_ef_boost,
        se_ef_break,
        se_ef_breath,
        se_ef_breeze,
        se_ef_bubble,
        se_ef_burst,
        se_ef_candle,
        se_ef_chain,
        se_ef_charge,
        se_ef_chill,
        se_ef_chime,
        se_ef_claw,
        se_ef_cloud,
        se_ef_comet,
        se_ef_corvin,
        se_ef_corvinarrow,
        se_ef_crack,
        se_ef_crash,
        se_ef_cross,
        se_ef_crown,
        se_ef_crush,
        se_ef_curse,
        se_ef_cyclone,
        se_ef_dagger,
        se_ef_dark,
        se_ef_dash,
        se_ef_dawn,
        se_ef_drain,
        se_ef_dream,
        se_ef_drill,
        se_ef_drop,
        se_ef_dust,
        se_ef_e_blow1,
        se_ef_e_blow2,
        se_ef_e_bloww,
        se_ef_e_claw1,
        se_ef_e_claw2,
        se_ef_e_claww,
        se_ef_e_confu,
        se_ef_e_dark1,
        se_ef_e_dark2,
        se_ef_e_fire1,
        se_ef_e_fire2,
        se_ef_e_holy1,
        se_ef_e_holy2,
        se_ef_e_poison1,
        se_ef_e_tackle1,
        se_ef_e_thrust1,
        se_ef_e_thrust2,
        se_ef_e_thrustw,
        se_ef_e_water1,
        se_ef_e_water2,
        se_ef_e_wind1,
        se_ef_e_wind2,
        se_ef_earth,
        se_ef_echo,
        se_ef_ember,
        se_ef_evil,
        se_ef_fan,
        se_ef_feather,
        se_ef_fire,
        se_ef_flame,
        se_ef_flare,
        se_ef_flash,
        se_ef_flood,
        se_ef_fog,
        se_ef_frost,
        se_ef_gale,
        se_ef_glass,
        se_ef_glow,
        se_ef_grandcross,
        se_ef_gravity,
        se_ef_guard,
        se_ef_hail,
        se_ef_hammer,
        se_ef_harp,
        se_ef_haze,
        se_ef_heal,
        se_ef_holy,
        se_ef_horn,
        se_ef_howl,
        se_ef_ice,
        se_ef_illusion,
        se_ef_ink,
        se_ef_iron,
        se_ef_jet,
        se_ef_lance,
        se_ef_laser,
        se_ef_leaf,
        se_ef_light,
        se_ef_lightning,
        se_ef_lock,
        se_ef_magma,
        se_ef_mark,
        se_ef_meteor,
        se_ef_mireth,
        se_ef_mirethstrike,
        se_ef_mirror,
        se_ef_mist,
        se_ef_moon,
        se_ef_needle,
        se_ef_nova,
        se_ef_page,
        se_ef_petal,
        se_ef_pierce,
        se_ef_poison,
        se_ef_prayer,
        se_ef_pulse,
        se_ef_quake,
        se_ef_quill,
        se_ef_quillon,
        se_ef_quillonblade,
        se_ef_rain,
        se_ef_ray,
        se_ef_regene_hp,
        se_ef_roar,
        se_ef_root,
        se_ef_rose,
        se_ef_sanctuary,
        se_ef_sand,
        se_ef_scream,
        se_ef_seal,
        se_ef_shadow,
        se_ef_shield,
        se_ef_shock,
        se_ef_shot,
        se_ef_silence,
        se_ef_slash,
        se_ef_smoke,
        se_ef_snow,
        se_ef_song,
        se_ef_spark,
        se_ef_talvor,
        se_ef_talvorhell,
        se_ev_alarm,
        se_ev_applause,
        se_ev_bath,
        se_ev_bell,
        se_ev_bell2,
        se_ev_bell3,
        se_ev_bird,
        se_ev_book,
        se_ev_book_light,
        se_ev_bridge,
        se_ev_bubble,
        se_ev_candle,
        se_ev_carriage_stone,
        se_ev_cat,
        se_ev_cheer,
        se_ev_clock,
        se_ev_coin,
        se_ev_cough,
        se_ev_creak,
        se_ev_crowd,
        se_ev_crowd2,
        se_ev_cup,
        se_ev_cut1,
        se_ev_cut2,
        se_ev_cut3,
        se_ev_dog,
        se_ev_door,
        se_ev_door2,
        se_ev_door3,
        se_ev_dragon,
        se_ev_drum,
        se_ev_earthquake,
        se_ev_enemy_voice,
        se_ev_fall,
        se_ev_fire,
        se_ev_flag,
        se_ev_footstep,
        se_ev_footstep2,
        se_ev_footstep3,
        se_ev_gacha,
        se_ev_gate,
        se_ev_gate2,
        se_ev_gift,
        se_ev_glass,
        se_ev_glass2,
        se_ev_gong,
        se_ev_horse,
        se_ev_horse2,
        se_ev_key,
        se_ev_knock,
        se_ev_knock2,
        se_ev_laugh,
        se_ev_laugh2,
        se_ev_letter,
        se_ev_magic,
        se_ev_magic2,
        se_ev_magic3,
        se_ev_memory_in,
        se_ev_memory_out,
        se_ev_moth,
        se_ev_oar,
        se_ev_page,
        se_ev_paper,
        se_ev_paper2,
        se_ev_pen,
        se_ev_pot,
        se_ev_quill,
        se_ev_rain,
        se_ev_rain2,
        se_ev_rope,
        se_ev_ship,
        se_ev_ship2,
        se_ev_silence,
        se_ev_soup,
        se_ev_steps,
        se_ev_thunder,
        se_ev_thunder2,
        se_ev_thunder3,
        se_ev_wave,
        se_ev_whistle,
        se_ev_wind,
        se_ev_wind2,
        se_loginpoem_breadBecca,
        se_loginpoem_bucketOren,
        se_loginpoem_clancorps,
        se_loginpoem_clanstart,
        se_loginpoem_coatMorga,
        se_loginpoem_lampOriel,
        se_loginpoem_mapFinn,
        se_loginpoem_moonOriel,
        se_loginpoem_pencilWeiss,
        se_loginpoem_rainNagi,
        se_loginpoem_whaleIsana,
        vo_Azuku_battle_01,
        vo_Azuku_battle_02,
        vo_Azuku_battle_03,
        vo_Azuku_battle_04,
        vo_Azuku_battle_05,
        vo_Azuku_battle_06,
        vo_Azuku_chara_01,
        vo_Azuku_chara_02,
        vo_Azuku_chara_03,
        vo_Azuku_chara_04,
        vo_Azuku_chara_05,
        vo_Azuku_chara_06,
        vo_Azuku_chara_07,
        vo_Azuku_chara_08,
        vo_Azuku_chara_09,
        vo_Azuku_dl_01,
        vo_Azuku_dl_02,
        vo_Azuku_home_01,
        vo_Azuku_home_02,
        vo_Azuku_home_03,
        vo_Azuku_home_04,
        vo_Azuku_home_05,
        vo_Azuku_home_06,
        vo_Azuku_home_07,
        vo_Azuku_home_08,
        vo_Azuku_home_09,
        vo_Azuku_home_10,
        vo_Azuku_home_11,
        vo_Azuku_home_12,
        vo_Azuku_home_13,
        vo_Azuku_home_14,
        vo_Azuku_home_15,
        vo_Azuku_home_16,
        vo_Azuku_home_17,
        vo_Azuku_home_18,
        vo_Azuku_home_19,
        vo_Azuku_home_20,
        vo_Azuku_other_01,
        vo_Azuku_other_02,
        vo_Azuku_other_03,
        vo_Azuku_other_04,
        vo_Azuku_pv_01,
        vo_Azuku_skill_01,
        vo_Azuku_skill_02,
        vo_Azuku_summon_01,
        vo_Azuku_summon_02,
        vo_Becca_home_01,
        vo_Becca_home_02,
        vo_Becca_home_03,
        vo_Becca_home_04,
        vo_Becca_home_05,
        vo_Becca_home_06,
        vo_Becca_home_07,
        vo_Becca_home_08,
        vo_Becca_kakeai_01,
        vo_Becca_kakeai_02,
        vo_Becca_kakeai_03,
        vo_Becca_kakeai_04,
        vo_Becca_kakeai_05,
        vo_Becca_kakeai_06,
        vo_Becca_kakeai_07,
        vo_Becca_kakeai_08,
        vo_Becca_kakeai_09,
        vo_Becca_kakeai_10,
        vo_Becca_kakeai_11,
        vo_Becca_kakeai_12,
        vo_Becca_kakeai_13,
        vo_Becca_kakeai_14,
        vo_Becca_kakeai_15,
        vo_Becca_kakeai_16,
        vo_Becca_kakeai_17,
        vo_Becca_kakeai_18,
        vo_Becca_kakeai_19,
        vo_Becca_kakeai_20,
        vo_Becca_kakeai_21,
        vo_Becca_kakeai_22,
        vo_Becca_kakeai_23,
        vo_Becca_kakeai_24,
        vo_Becca_kakeai_25,
        vo_Becca_kakeai_26,
        vo_Becca_kakeai_27,
        vo_Becca_kakeai_28,
        vo_Becca_kakeai_29,
        vo_Becca_kakeai_30,
        vo_Becca_login_01,
        vo_Becca_login_02,
        vo_Becca_rankup_01,
        vo_Becca_rankup_02,
        vo_Becca_rankup_03,
        vo_Becca_rankup_04,
        vo_Becca_raresummon_01,
        vo_Becca_raresummon_02,
        vo_Becca_result_01,
        vo_Becca_result_02,
        vo_Becca_shop_01,
        vo_Becca_shop_02,
        vo_Becca_shop_03,
        vo_Becca_shop_04,
        vo_Becca_shop_05,
        vo_Becca_shop_06,
        vo_Becca_tutorial_01,
        vo_Becca_tutorial_02,
        vo_Becca_tutorial_03,
        vo_Becca_tutorial_04,
        vo_Becca_tutorial_05,
        vo_Becca_tutorial_06,
        vo_Becca_tutorial_07,
        vo_Becca_tutorial_08,
        vo_Ceres_battle_01,
        vo_Ceres_battle_02,
        vo_Ceres_battle_03,
        vo_Ceres_battle_04,
        vo_Ceres_battle_05,
        vo_Ceres_battle_06,
        vo_Ceres_chara_01,
        vo_Ceres_chara_02,
        vo_Ceres_chara_03,
        vo_Ceres_chara_04,
        vo_Ceres_chara_05,
        vo_Ceres_chara_06,
        vo_Ceres_chara_07,
        vo_Ceres_chara_08,
        vo_Ceres_chara_09,
        vo_Ceres_dl_01,
        vo_Ceres_dl_02,
        vo_Ceres_home_01,
        vo_Ceres_home_02,
        vo_Ceres_home_03,
        vo_Ceres_home_04,
        vo_Ceres_home_05,
        vo_Ceres_home_06,
        vo_Ceres_home_07,
        vo_Ceres_home_08,
        vo_Ceres_home_09,
        vo_Ceres_home_10,
        vo_Ceres_home_11,
        vo_Ceres_home_12,
        vo_Ceres_home_13,
        vo_Ceres_home_14,
        vo_Ceres_home_15,
        vo_Ceres_home_16,
        vo_Ceres_home_17,
        vo_Ceres_home_18,
        vo_Ceres_home_19,
        vo_Ceres_home_20,
        vo_Ceres_opeisho_01,
        vo_Ceres_other_01,
        vo_Ceres_other_02,
        vo_Ceres_other_03,
        vo_Ceres_other_04,
        vo_Ceres_other_05,
        vo_Ceres_skill_01,
        vo_Ceres_skill_02,
        vo_Ceres_summon_01,
        vo_Ceres_vs_01,
        vo_Ceres_vs_02,
        vo_Ceres_vs_03,
        vo_Ceres_vs_04,
        vo_Ceres_vs_05,
        vo_Ceres_vs_06,
        vo_Ceres_vs_07,
        vo_Dorg_battle_01,
        vo_Dorg_battle_02,
        vo_Dorg_battle_03,
        vo_Dorg_battle_04,
        vo_Dorg_battle_05,
        vo_Dorg_battle_06,
        vo_Dorg_chara_01,
        vo_Dorg_chara_02,
        vo_Dorg_chara_03,
        vo_Dorg_chara_04,
        vo_Dorg_chara_05,
        vo_Dorg_chara_06,
        vo_Dorg_chara_07,
        vo_Dorg_chara_08,
        vo_Dorg_chara_09,
        vo_Dorg_dl_01,
        vo_Dorg_dl_02,
        vo_Dorg_home_01,
        vo_Dorg_home_02,
        vo_Dorg_home_03,
        vo_Dorg_home_04,
        vo_Dorg_home_05,
        vo_Dorg_home_06,
        vo_Dorg_home_07,
        vo_Dorg_home_08,
        vo_Dorg_home_09,
        vo_Dorg_home_10,
        vo_Dorg_home_11,
        vo_Dorg_home_12,
        vo_Dorg_home_13,
        vo_Dorg_home_14,
        vo_Dorg_home_15,
        vo_Dorg_home_16,
        vo_Dorg_home_17,
        vo_Dorg_home_18,
        vo_Dorg_home_19,
        vo_Dorg_home_20,
        vo_Dorg_other_01,
        vo_Dorg_other_02,
        vo_Dorg_other_03,
        vo_Dorg_other_04,
        vo_Dorg_pv_01,
        vo_Dorg_skill_01,
        vo_Dorg_skill_02,
        vo_Dorg_summon_01,
        vo_Dorg_summon_02,
        vo_Finn_battle_01,
        vo_Finn_battle_02,
        vo_Finn_battle_03,
        vo_Finn_battle_04,
        vo_Finn_battle_05,
        vo_Finn_battle_06,
        vo_Finn_chara_01,
        vo_Finn_chara_02,
        vo_Finn_chara_03,
        vo_Finn_chara_04,
        vo_Finn_chara_05,
        vo_Finn_chara_06,
        vo_Finn_chara_07,
        vo_Finn_chara_08,
        vo_Finn_chara_09,
        vo_Finn_dl_01,
        vo_Finn_dl_02,
        vo_Finn_home_01,
        vo_Finn_home_02,
        vo_Finn_home_03,
        vo_Finn_home_04,
        vo_Finn_home_05,
        vo_Finn_home_06,
        vo_Finn_home_07,
        vo_Finn_home_08,
        vo_Finn_home_09,
        vo_Finn_home_10,
        vo_Finn_home_11,
        vo_Finn_home_12,
        vo_Finn_home_13,
        vo_Finn_home_14,
        vo_Finn_home_15,
        vo_Finn_home_16,
        vo_Finn_home_17,
        vo_Finn_home_18,
        vo_Finn_home_19,
        vo_Finn_home_20,
        vo_Finn_opeisho_01,
        vo_Finn_other_01,
        vo_Finn_other_02,
        vo_Finn_other_03,
        vo_Finn_other_04,
        vo_Finn_pv_01,
        vo_Finn_skill_01,
        vo_Finn_skill_02,
        vo_Finn_summon_01,
        vo_Finn_vs_01,
        vo_Finn_vs_02,
        vo_Finn_vs_03,
        vo_Finn_vs_04,
        vo_Finn_vs_05,
        vo_Finn_vs_06,
        vo_Finn_vs_07,
        vo_Gasp_battle_01,
        vo_Gasp_battle_02,
        vo_Gasp_battle_03,
        vo_Gasp_battle_04,
        vo_Gasp_battle_05,
        vo_Gasp_battle_06,
        vo_Gasp_chara_01,
        vo_Gasp_chara_02,
        vo_Gasp_chara_03,
        vo_Gasp_chara_04,
        vo_Gasp_chara_05,
        vo_Gasp_chara_06,
        vo_Gasp_chara_07,
        vo_Gasp_chara_08,
        vo_Gasp_chara_09,
        vo_Gasp_dl_01,
        vo_Gasp_dl_02,
        vo_Gasp_home_01,
        vo_Gasp_home_02,
        vo_Gasp_home_03,
        vo_Gasp_home_04,
        vo_Gasp_home_05,
        vo_Gasp_home_06,
        vo_Gasp_home_07,
        vo_Gasp_home_08,
        vo_Gasp_home_09,
        vo_Gasp_home_10,
        vo_Gasp_home_11,
        vo_Gasp_home_12,
        vo_Gasp_home_13,
        vo_Gasp_home_14,
        vo_Gasp_home_15,
        vo_Gasp_home_16,
        vo_Gasp_home_17,
        vo_Gasp_home_18,
        vo_Gasp_home_19,
        vo_Gasp_home_20,
        vo_Gasp_other_01,
        vo_Gasp_other_02,
        vo_Gasp_other_03,
        vo_Gasp_other_04,
        vo_Gasp_pv_01,
        vo_Gasp_skill_01,
        vo_Gasp_skill_02,
        vo_Gasp_summon_01,
        vo_Haru_battle_01,
        vo_Haru_battle_02,
        vo_Haru_battle_03,
        vo_Haru_battle_04,
        vo_Haru_battle_05,
        vo_Haru_battle_06,
        vo_Haru_chara_01,
        vo_Haru_chara_02,
        vo_Haru_chara_03,
        vo_Haru_chara_04,
        vo_Haru_chara_05,
        vo_Haru_chara_06,
        vo_Haru_chara_07,
        vo_Haru_chara_08,
        vo_Haru_chara_09,
        vo_Haru_dl_01,
        vo_Haru_dl_02,
        vo_Haru_home_01,
        vo_Haru_home_02,
        vo_Haru_home_03,
        vo_Haru_home_04,
        vo_Haru_home_05,
        vo_Haru_home_06,
        vo_Haru_home_07,
        vo_Haru_home_08,
        vo_Haru_home_09,
        vo_Haru_home_10,
        vo_Haru_home_11,
        vo_Haru_home_12,
        vo_Haru_home_13,
        vo_Haru_home_14,
        vo_Haru_home_15,
        vo_Haru_home_16,
        vo_Haru_home_17,
        vo_Haru_home_18,
        vo_Haru_home_19,
        vo_Haru_home_20,
        vo_Haru_home_21,
        vo_Haru_other_01,
        vo_Haru_other_02,
        vo_Haru_other_03,
        vo_Haru_other_04,
        vo_Haru_pv_01,
        vo_Haru_skill_01,
        vo_Haru_skill_02,
        vo_Haru_summon_01,
        vo_Hato_battle_01,
        vo_Hato_battle_02,
        vo_Hato_battle_03,
        vo_Hato_battle_04,
        vo_Hato_battle_05,
        vo_Hato_battle_06,
        vo_Hato_chara_01,
        vo_Hato_chara_02,
        vo_Hato_chara_03,
        vo_Hato_chara_04,
        vo_Hato_chara_05,
        vo_Hato_chara_06,
        vo_Hato_chara_07,
        vo_Hato_chara_08,
        vo_Hato_chara_09,
        vo_Hato_dl_01,
        vo_Hato_dl_02,
        vo_Hato_home_01,
        vo_Hato_home_02,
        vo_Hato_home_03,
        vo_Hato_home_04,
        vo_Hato_home_05,
        vo_Hato_home_06,
        vo_Hato_home_07,
        vo_Hato_home_08,
        vo_Hato_home_09,
        vo_Hato_home_10,
        vo_Hato_home_11,
        vo_Hato_home_12,
        vo_Hato_home_13,
        vo_Hato_home_14,
        vo_Hato_home_15,
        vo_Hato_home_16,
        vo_Hato_home_17,
        vo_Hato_home_18,
        vo_Hato_home_19,
        vo_Hato_home_20,
        vo_Hato_other_01,
        vo_Hato_other_02,
        vo_Hato_other_03,
        vo_Hato_other_04,
        vo_Hato_pv_01,
        vo_Hato_skill_01,
        vo_Hato_skill_02,
        vo_Hato_summon_01,
        vo_Hiyo_battle_01,
        vo_Hiyo_battle_02,
        vo_Hiyo_battle_03,
        vo_Hiyo_battle_04,
        vo_Hiyo_battle_05,
        vo_Hiyo_battle_06,
        vo_Hiyo_chara_01,
        vo_Hiyo_chara_02,
        vo_Hiyo_chara_03,
        vo_Hiyo_chara_04,
        vo_Hiyo_chara_05,
        vo_Hiyo_chara_06,
        vo_Hiyo_chara_07,
        vo_Hiyo_chara_08,
        vo_Hiyo_chara_09,
        vo_Hiyo_dl_01,
        vo_Hiyo_dl_02,
        vo_Hiyo_home_01,
        vo_Hiyo_home_02,
        vo_Hiyo_home_03,
        vo_Hiyo_home_04,
        vo_Hiyo_home_05,
        vo_Hiyo_home_06,
        vo_Hiyo_home_07,
        vo_Hiyo_home_08,
        vo_Hiyo_home_09,
        vo_Hiyo_home_10,
        vo_Hiyo_home_11,
        vo_Hiyo_home_12,
        vo_Hiyo_home_13,
        vo_Hiyo_home_14,
        vo_Hiyo_home_15,
        vo_Hiyo_home_16,
        vo_Hiyo_home_17,
        vo_Hiyo_home_18,
        vo_Hiyo_home_19,
        vo_Hiyo_home_20,
        vo_Hiyo_other_01,
        vo_Hiyo_other_02,
        vo_Hiyo_other_03,
        vo_Hiyo_other_04,
        vo_Hiyo_pv_01,
        vo_Hiyo_skill_01,
        vo_Hiyo_skill_02,
        vo_Hiyo_summon_01,
        vo_Isana_battle_01,
        vo_Isana_battle_02,
        vo_Isana_battle_03,
        vo_Isana_battle_04,
        vo_Isana_battle_05,
        vo_Isana_battle_06,
        vo_Isana_chara_01,
        vo_Isana_chara_02,
        vo_Isana_chara_03,
        vo_Isana_chara_04,
        vo_Isana_chara_05,
        vo_Isana_chara_06,
        vo_Isana_chara_07,
        vo_Isana_chara_08,
        vo_Isana_chara_09,
        vo_Isana_dl_01,
        vo_Isana_dl_02,
        vo_Isana_home_01,
        vo_Isana_home_02,
        vo_Isana_home_03,
        vo_Isana_home_04,
        vo_Isana_home_05,
        vo_Isana_home_06,
        vo_Isana_home_07,
        vo_Isana_home_08,
        vo_Isana_home_09,
        vo_Isana_home_10,
        vo_Isana_home_11,
        vo_Isana_home_12,
        vo_Isana_home_13,
        vo_Isana_home_14,
        vo_Isana_home_15,
        vo_Isana_home_16,
        vo_Isana_home_17,
        vo_Isana_home_18,
        vo_Isana_home_19,
        vo_Isana_home_20,
        vo_Isana_other_02,
        vo_Isana_other_03,
        vo_Isana_other_04,
        vo_Isana_other_05,
        vo_Isana_other_06,
        vo_Isana_pv_01,
        vo_Isana_skill_01,
        vo_Isana_skill_02,
        vo_Isana_summon_01,
        vo_Kake_battle_01,
        vo_Kake_battle_02,
        vo_Kake_battle_03,
        vo_Kake_battle_04,
        vo_Kake_battle_05,
        vo_Kake_battle_06,
        vo_Kake_chara_01,
        vo_Kake_chara_02,
        vo_Kake_chara_03,
        vo_Kake_chara_04,
        vo_Kake_chara_05,
        vo_Kake_chara_06,
        vo_Kake_chara_07,
        vo_Kake_chara_08,
        vo_Kake_chara_09,
        vo_Kake_dl_01,
        vo_Kake_dl_02,
        vo_Kake_home_01,
        vo_Kake_home_02,
        vo_Kake_home_03,
        vo_Kake_home_04,
        vo_Kake_home_05,
        vo_Kake_home_06,
        vo_Kake_home_07,
        vo_Kake_home_08,
        vo_Kake_home_09,
        vo_Kake_home_10,
        vo_Kake_home_11,
        vo_Kake_home_12,
        vo_Kake_home_13,
        vo_Kake_home_14,
        vo_Kake_home_15,
        vo_Kake_home_16,
        vo_Kake_home_17,
        vo_Kake_home_18,
        vo_Kake_home_19,
        vo_Kake_home_20,
        vo_Kake_other_01,
        vo_Kake_other_02,
        vo_Kake_other_03,
        vo_Kake_other_04,
        vo_Kake_pv_01,
        vo_Kake_skill_01,
        vo_Kake_skill_02,
        vo_Kake_summon_01,
        vo_Klaas_battle_01,
        vo_Klaas_battle_02,
        vo_Klaas_battle_03,
        vo_Klaas_battle_04,
        vo_Klaas_battle_05,
        vo_Klaas_battle_06,
        vo_Klaas_chara_01,
        vo_Klaas_chara_02,
        vo_Klaas_chara_03,
        vo_Klaas_chara_04,
        vo_Klaas_chara_05,
        vo_Klaas_chara_06,
        vo_Klaas_chara_07,
        vo_Klaas_chara_08,
        vo_Klaas_chara_09,
        vo_Klaas_dl_01,
        vo_Klaas_dl_02,
        vo_Klaas_home_01,
        vo_Klaas_home_02,
        vo_Klaas_home_03,
        vo_Klaas_home_04,
        vo_Klaas_home_05,
        vo_Klaas_home_06,
        vo_Klaas_home_07,
        vo_Klaas_home_08,
        vo_Klaas_home_09,
        vo_Klaas_home_10,
        vo_Klaas_home_11,
        vo_Klaas_home_12,
        vo_Klaas_home_13,
        vo_Klaas_home_14,
        vo_Klaas_home_15,
        vo_Klaas_home_16,
        vo_Klaas_home_17,
        vo_Klaas_home_18,
        vo_Klaas_home_19,
        vo_Klaas_home_20,
        vo_Klaas_other_02,
        vo_Klaas_other_03,
        vo_Klaas_other_04,
        vo_Klaas_other_05,
        vo_Klaas_other_06,
        vo_Klaas_pv_01,
        vo_Klaas_skill_01,
        vo_Klaas_skill_02,
        vo_Klaas_summon_01,
        vo_Koppe_battle_01,
        vo_Koppe_battle_02,
        vo_Koppe_battle_03,
        vo_Koppe_battle_04,
        vo_Koppe_battle_05,
        vo_Koppe_battle_06,
        vo_Koppe_chara_01,
        vo_Koppe_chara_02,
        vo_Koppe_chara_03,
        vo_Koppe_chara_04,
        vo_Koppe_chara_05,
        vo_Koppe_chara_06,
        vo_Koppe_chara_07,
        vo_Koppe_chara_08,
        vo_Koppe_chara_09,
        vo_Koppe_dl_01,
        vo_Koppe_dl_02,
        vo_Koppe_home_01,
        vo_Koppe_home_02,
        vo_Koppe_home_03,
        vo_Koppe_home_04,
        vo_Koppe_home_05,
        vo_Koppe_home_06,
        vo_Koppe_home_07,
        vo_Koppe_home_08,
        vo_Koppe_home_09,
        vo_Koppe_home_10,
        vo_Koppe_home_11,
        vo_Koppe_home_12,
        vo_Koppe_home_13,
        vo_Koppe_home_14,
        vo_Koppe_home_15,
        vo_Koppe_home_16,
        vo_Koppe_home_17,
        vo_Koppe_home_18,
        vo_Koppe_home_19,
        vo_Koppe_home_20,
        vo_Koppe_other_02,
        vo_Koppe_other_03,
        vo_Koppe_other_04,
        vo_Koppe_other_05,
        vo_Koppe_other_06,
        vo_Koppe_pv_01,
        vo_Koppe_skill_01,
        vo_Koppe_skill_02,
        vo_Koppe_summon_01,
        vo_Morga_battle_01,
        vo_Morga_battle_02,
        vo_Morga_battle_03,
        vo_Morga_battle_04,
        vo_Morga_battle_05,
        vo_Morga_battle_06,
        vo_Morga_chara_01,
        vo_Morga_chara_02,
        vo_Morga_chara_03,
        vo_Morga_chara_04,
        vo_Morga_chara_05,
        vo_Morga_chara_06,
        vo_Morga_chara_07,
        vo_Morga_chara_08,
        vo_Morga_chara_09,
        vo_Morga_dl_01,
        vo_Morga_dl_02,
        vo_Morga_home_01,
        vo_Morga_home_02,
        vo_Morga_home_03,
        vo_Morga_home_04,
        vo_Morga_home_05,
        vo_Morga_home_06,
        vo_Morga_home_07,
        vo_Morga_home_08,
        vo_Morga_home_09,
        vo_Morga_home_10,
        vo_Morga_home_11,
        vo_Morga_home_12,
        vo_Morga_home_13,
        vo_Morga_home_14,
        vo_Morga_home_15,
        vo_Morga_home_16,
        vo_Morga_home_17,
        vo_Morga_home_18,
        vo_Morga_home_19,
        vo_Morga_home_20,
        vo_Morga_opeisho_01,
        vo_Morga_other_01,
        vo_Morga_other_02,
        vo_Morga_other_03,
        vo_Morga_other_04,
        vo_Morga_other_05,
        vo_Morga_skill_01,
        vo_Morga_skill_02,
        vo_Morga_summon_01,
        vo_Morga_vs_01,
        vo_Morga_vs_02,
        vo_Morga_vs_03,
        vo_Morga_vs_04,
        vo_Morga_vs_05,
        vo_Morga_vs_06,
        vo_Morga_vs_07,
        vo_Nagi_battle_01,
        vo_Nagi_battle_02,
        vo_Nagi_battle_03,
        vo_Nagi_battle_04,
        vo_Nagi_battle_05,
        vo_Nagi_battle_06,
        vo_Nagi_chara_01,
        vo_Nagi_chara_02,
        vo_Nagi_chara_03,
        vo_Nagi_chara_04,
        vo_Nagi_chara_05,
        vo_Nagi_chara_06,
        vo_Nagi_chara_07,
        vo_Nagi_chara_08,
        vo_Nagi_chara_09,
        vo_Nagi_dl_01,
        vo_Nagi_dl_02,
        vo_Nagi_home_01,
        vo_Nagi_home_02,
        vo_Nagi_home_03,
        vo_Nagi_home_04,
        vo_Nagi_home_05,
        vo_Nagi_home_06,
        vo_Nagi_home_07,
        vo_Nagi_home_08,
        vo_Nagi_home_09,
        vo_Nagi_home_10,
        vo_Nagi_home_11,
        vo_Nagi_home_12,
        vo_Nagi_home_13,
        vo_Nagi_home_14,
        vo_Nagi_home_15,
        vo_Nagi_home_16,
        vo_Nagi_home_17,
        vo_Nagi_home_18,
        vo_Nagi_home_19,
        vo_Nagi_home_20,
        vo_Nagi_other_02,
        vo_Nagi_other_03,
        vo_Nagi_other_04,
        vo_Nagi_other_05,
        vo_Nagi_other_06,
        vo_Nagi_pv_01,
        vo_Nagi_skill_01,
        vo_Nagi_skill_02,
        vo_Nagi_summon_01,
        vo_Oren_battle_01,
        vo_Oren_battle_02,
        vo_Oren_battle_03,
        vo_Oren_battle_04,
        vo_Oren_battle_05,
        vo_Oren_battle_06,
        vo_Oren_chara_01,
        vo_Oren_chara_02,
        vo_Oren_chara_03,
        vo_Oren_chara_04,
        vo_Oren_chara_05,
        vo_Oren_chara_06,
        vo_Oren_chara_07,
        vo_Oren_chara_08,
        vo_Oren_chara_09,
        vo_Oren_dl_01,
        vo_Oren_dl_02,
        vo_Oren_home_01,
        vo_Oren_home_02,
        vo_Oren_home_03,
        vo_Oren_home_04,
        vo_Oren_home_05,
        vo_Oren_home_06,
        vo_Oren_home_07,
        vo_Oren_home_08,
        vo_Oren_home_09,
        vo_Oren_home_10,
        vo_Oren_home_11,
        vo_Oren_home_12,
        vo_Oren_home_13,
        vo_Oren_home_14,
        vo_Oren_home_15,
        vo_Oren_home_16,
        vo_Oren_home_17,
        vo_Oren_home_18,
        vo_Oren_home_19,
        vo_Oren_home_20,
        vo_Oren_other_02,
        vo_Oren_other_03,
        vo_Oren_other_04,
        vo_Oren_other_05,
        vo_Oren_other_06,
        vo_Oren_pv_01,
        vo_Oren_skill_01,
        vo_Oren_skill_02,
        vo_Oren_summon_01,
        vo_Oriel_battle_01,
        vo_Oriel_bazaar_01,
        vo_Oriel_bazaar_02,
        vo_Oriel_bazaar_03,
        vo_Oriel_bazaar_04,
        vo_Oriel_bazaar_05,
        vo_Oriel_bazaar_06,
        vo_Oriel_chara_01,
        vo_Oriel_dl_01,
        vo_Oriel_dl_02,
        vo_Oriel_dl_03,
        vo_Oriel_home_01,
        vo_Oriel_home_01_a,
        vo_Oriel_home_02,
        vo_Oriel_home_02_a,
        vo_Oriel_home_03,
        vo_Oriel_home_04,
        vo_Oriel_home_05,
        vo_Oriel_home_06,
        vo_Oriel_home_07,
        vo_Oriel_home_08,
        vo_Oriel_home_09,
        vo_Oriel_home_10,
        vo_Oriel_home_11,
        vo_Oriel_home_12,
        vo_Oriel_home_13,
        vo_Oriel_home_14,
        vo_Oriel_home_15,
        vo_Oriel_home_16,
        vo_Oriel_home_17,
        vo_Oriel_home_18,
        vo_Oriel_home_19,
        vo_Oriel_home_20,
        vo_Oriel_kakeai_01,
        vo_Oriel_kakeai_01_a,
        vo_Oriel_kakeai_02,
        vo_Oriel_kakeai_03,
        vo_Oriel_kakeai_04,
        vo_Oriel_kakeai_05,
        vo_Oriel_kakeai_06,
        vo_Oriel_kakeai_07,
        vo_Oriel_kakeai_08,
        vo_Oriel_kakeai_09,
        vo_Oriel_kakeai_10,
        vo_Oriel_kakeai_11,
        vo_Oriel_kakeai_12,
        vo_Oriel_kakeai_13,
        vo_Oriel_kakeai_14,
        vo_Oriel_kakeai_15,
        vo_Oriel_kakeai_16,
        vo_Oriel_kakeai_17,
        vo_Oriel_kakeai_18,
        vo_Oriel_kakeai_19,
        vo_Oriel_kakeai_20,
        vo_Oriel_kakeai_21,
        vo_Oriel_kakeai_22,
        vo_Oriel_kakeai_23,
        vo_Oriel_kakeai_24,
        vo_Oriel_kakeai_25,
        vo_Oriel_kakeai_26,
        vo_Oriel_kakeai_27,
        vo_Oriel_kakeai_28,
        vo_Oriel_kakeai_29,
        vo_Oriel_kakeai_30,
        vo_Oriel_kakeai_31,
        vo_Oriel_kakeai_32,
        vo_Oriel_kakeai_33,
        vo_Oriel_kakeai_34,
        vo_Oriel_kakeai_35,
        vo_Oriel_kakeai_36,
        vo_Oriel_kakeai_37,
        vo_Oriel_kakeai_38,
        vo_Oriel_kakeai_39,
        vo_Oriel_kakeai_40,
        vo_Oriel_kakeai_41,
        vo_Oriel_kakeai_42,
        vo_Oriel_kakeai_43,
        vo_Oriel_kakeai_44,
        vo_Oriel_kakeai_45,
        vo_Oriel_kakeai_46,
        vo_Oriel_kakeai_47,
        vo_Oriel_kakeai_48,
        vo_Oriel_kakeai_49,
        vo_Oriel_kakeai_50,
        vo_Oriel_kakeai_51,
        vo_Oriel_kakeai_52,
        vo_Oriel_other_01,
        vo_Oriel_other_02,
        vo_Oriel_other_03,
        vo_Oriel_other_04,
        vo_Oriel_other_05,
        vo_Oriel_pv_01,
        vo_Oriel_skill_01,
        vo_Oriel_summon_01,
        vo_Oriel_summon_02,
        vo_Oriel_summon_03,
        vo_Oriel_summon_04,
        vo_Reigi_battle_01,
        vo_Reigi_battle_02,
        vo_Reigi_battle_03,
        vo_Reigi_battle_04,
        vo_Reigi_battle_05,
        vo_Reigi_battle_06,
        vo_Reigi_chara_01,
        vo_Reigi_chara_02,
        vo_Reigi_chara_03,
        vo_Reigi_chara_04,
        vo_Reigi_chara_05,
        vo_Reigi_chara_06,
        vo_Reigi_chara_07,
        vo_Reigi_chara_08,
        vo_Reigi_chara_09,
        vo_Reigi_dl_01,
        vo_Reigi_dl_02,
        vo_Reigi_home_01,
        vo_Reigi_home_02,
        vo_Reigi_home_03,
        vo_Reigi_home_04,
        vo_Reigi_home_05,
        vo_Reigi_home_06,
        vo_Reigi_home_07,
        vo_Reigi_home_08,
        vo_Reigi_home_09,
        vo_Reigi_home_10,
        vo_Reigi_home_11,
        vo_Reigi_home_12,
        vo_Reigi_home_13,
        vo_Reigi_home_14,
        vo_Reigi_home_15,
        vo_Reigi_home_16,
        vo_Reigi_home_17,
        vo_Reigi_home_18,
        vo_Reigi_home_19,
        vo_Reigi_home_20,
        vo_Reigi_other_01,
        vo_Reigi_other_02,
        vo_Reigi_other_03,
        vo_Reigi_other_04,
        vo_Reigi_pv_01,
        vo_Reigi_skill_01,
        vo_Reigi_skill_02,
        vo_Reigi_summon_01,
        vo_Reigi_summon_02,
        vo_Toma_battle_01,
        vo_Toma_battle_02,
        vo_Toma_battle_03,
        vo_Toma_battle_04,
        vo_Toma_battle_05,
        vo_Toma_battle_06,
        vo_Toma_chara_01,
        vo_Toma_chara_02,
        vo_Toma_chara_03,
        vo_Toma_chara_04,
        vo_Toma_chara_05,
        vo_Toma_chara_06,
        vo_Toma_chara_07,
        vo_Toma_chara_08,
        vo_Toma_chara_09,
        vo_Toma_dl_01,
        vo_Toma_dl_02,
        vo_Toma_home_01,
        vo_Toma_home_02,
        vo_Toma_home_03,
        vo_Toma_home_04,
        vo_Toma_home_05,
        vo_Toma_home_06,
        vo_Toma_home_07,
        vo_Toma_home_08,
        vo_Toma_home_09,
        vo_Toma_home_10,
        vo_Toma_home_11,
        vo_Toma_home_12,
        vo_Toma_home_13,
        vo_Toma_home_14,
        vo_Toma_home_15,
        vo_Toma_home_16,
        vo_Toma_home_17,
        vo_Toma_home_18,
        vo_Toma_home_19,
        vo_Toma_home_20,
        vo_Toma_other_01,
        vo_Toma_other_02,
        vo_Toma_other_03,
        vo_Toma_other_04,
        vo_Toma_pv_01,
        vo_Toma_skill_01,
        vo_Toma_skill_02,
        vo_Toma_summon_01,
        vo_Totte_battle_01,
        vo_Totte_battle_02,
        vo_Totte_battle_03,
        vo_Totte_battle_04,
        vo_Totte_battle_05,
        vo_Totte_battle_06,
        vo_Totte_chara_01,
        vo_Totte_chara_02,
        vo_Totte_chara_03,
        vo_Totte_chara_04,
        vo_Totte_chara_05,
        vo_Totte_chara_06,
        vo_Totte_chara_07,
        vo_Totte_chara_08,
        vo_Totte_chara_09,
        vo_Totte_dl_01,
        vo_Totte_dl_02,
        vo_Totte_home_01,
        vo_Totte_home_02,
        vo_Totte_home_03,
        vo_Totte_home_04,
        vo_Totte_home_05,
        vo_Totte_home_06,
        vo_Totte_home_07,
        vo_Totte_home_08,
        vo_Totte_home_09,
        vo_Totte_home_10,
        vo_Totte_home_11,
        vo_Totte_home_12,
        vo_Totte_home_13,
        vo_Totte_home_14,
        vo_Totte_home_15,
        vo_Totte_home_16,
        vo_Totte_home_17,
        vo_Totte_home_18,
        vo_Totte_home_19,
        vo_Totte_home_20,
        vo_Totte_other_02,
        vo_Totte_other_03,
        vo_Totte_other_04,
        vo_Totte_other_05,
        vo_Totte_other_06,
        vo_Totte_pv_01,
        vo_Totte_skill_01,
        vo_Totte_skill_02,
        vo_Totte_summon_01,
        vo_Tsugu_battle_01,
        vo_Tsugu_battle_02,
        vo_Tsugu_battle_03,
        vo_Tsugu_battle_04,
        vo_Tsugu_battle_05,
        vo_Tsugu_battle_06,
        vo_Tsugu_chara_01,
        vo_Tsugu_chara_02,
        vo_Tsugu_chara_03,
        vo_Tsugu_chara_04,
        vo_Tsugu_chara_05,
        vo_Tsugu_chara_06,
        vo_Tsugu_chara_07,
        vo_Tsugu_chara_08,
        vo_Tsugu_chara_09,
        vo_Tsugu_dl_01,
        vo_Tsugu_dl_02,
        vo_Tsugu_home_01,
        vo_Tsugu_home_02,
        vo_Tsugu_home_03,
        vo_Tsugu_home_04,
        vo_Tsugu_home_05,
        vo_Tsugu_home_06,
        vo_Tsugu_home_07,
        vo_Tsugu_home_08,
        vo_Tsugu_home_09,
        vo_Tsugu_home_10,
        vo_Tsugu_home_11,
        vo_Tsugu_home_12,
        vo_Tsugu_home_13,
        vo_Tsugu_home_14,
        vo_Tsugu_home_15,
        vo_Tsugu_home_16,
        vo_Tsugu_home_17,
        vo_Tsugu_home_18,
        vo_Tsugu_home_19,
        vo_Tsugu_home_20,
        vo_Tsugu_other_01,
        vo_Tsugu_other_02,
        vo_Tsugu_other_03,
        vo_Tsugu_other_04,
        vo_Tsugu_pv_01,
        vo_Tsugu_skill_01,
        vo_Tsugu_skill_02,
        vo_Tsugu_summon_01,
        vo_Utata_battle_01,
        vo_Utata_battle_02,
        vo_Utata_battle_03,
        vo_Utata_battle_04,
        vo_Utata_battle_05,
        vo_Utata_battle_06,
        vo_Utata_chara_01,
        vo_Utata_chara_02,
        vo_Utata_chara_03,
        vo_Utata_chara_04,
        vo_Utata_chara_05,
        vo_Utata_chara_06,
        vo_Utata_chara_07,
        vo_Utata_chara_08,
        vo_Utata_chara_09,
        vo_Utata_dl_01,
        vo_Utata_dl_02,
        vo_Utata_home_01,
        vo_Utata_home_02,
        vo_Utata_home_03,
        vo_Utata_home_04,
        vo_Utata_home_05,
        vo_Utata_home_06,
        vo_Utata_home_07,
        vo_Utata_home_08,
        vo_Utata_home_09,
        vo_Utata_home_10,
        vo_Utata_home_11,
        vo_Utata_home_12,
        vo_Utata_home_13,
        vo_Utata_home_14,
        vo_Utata_home_15,
        vo_Utata_home_16,
        vo_Utata_home_17,
        vo_Utata_home_18,
        vo_Utata_home_19,
        vo_Utata_home_20,
        vo_Utata_other_01,
        vo_Utata_other_02,
        vo_Utata_other_03,
        vo_Utata_other_04,
        vo_Utata_pv_01,
        vo_Utata_skill_01,
        vo_Utata_skill_02,
        vo_Utata_summon_01,
        vo_Utata_summon_02,
        vo_Weiss_battle_01,
        vo_Weiss_battle_02,
        vo_Weiss_battle_03,
        vo_Weiss_battle_04,
        vo_Weiss_battle_05,
        vo_Weiss_battle_06,
        vo_Weiss_chara_01,
        vo_Weiss_chara_02,
        vo_Weiss_chara_03,
        vo_Weiss_chara_04,
        vo_Weiss_chara_05,
        vo_Weiss_chara_06,
        vo_Weiss_chara_07,
        vo_Weiss_chara_08,
        vo_Weiss_chara_09,
        vo_Weiss_dl_01,
        vo_Weiss_dl_02,
        vo_Weiss_home_01,
        vo_Weiss_home_02,
        vo_Weiss_home_03,
        vo_Weiss_home_04,
        vo_Weiss_home_05,
        vo_Weiss_home_06,
        vo_Weiss_home_07,
        vo_Weiss_home_08,
        vo_Weiss_home_09,
        vo_Weiss_home_10,
        vo_Weiss_home_11,
        vo_Weiss_home_12,
        vo_Weiss_home_13,
        vo_Weiss_home_14,
        vo_Weiss_home_15,
        vo_Weiss_home_16,
        vo_Weiss_home_17,
        vo_Weiss_home_18,
        vo_Weiss_home_19,
        vo_Weiss_home_20,
        vo_Weiss_opeisho_01,
        vo_Weiss_other_01,
        vo_Weiss_other_02,
        vo_Weiss_other_03,
        vo_Weiss_other_04,
        vo_Weiss_other_05,
        vo_Weiss_skill_01,
        vo_Weiss_skill_02,
        vo_Weiss_summon_01,
        vo_Weiss_vs_01,
        vo_Weiss_vs_02,
        vo_Weiss_vs_03,
        vo_Weiss_vs_04,
        vo_Weiss_vs_05,
        vo_Weiss_vs_06,
        vo_Weiss_vs_07,
        vo_Yuzu_battle_01,
        vo_Yuzu_battle_02,
        vo_Yuzu_battle_03,
        vo_Yuzu_battle_04,
        vo_Yuzu_battle_05,
        vo_Yuzu_battle_06,
        vo_Yuzu_chara_01,
        vo_Yuzu_chara_02,
        vo_Yuzu_chara_03,
        vo_Yuzu_chara_04,
        vo_Yuzu_chara_05,
        vo_Yuzu_chara_06,
        vo_Yuzu_chara_07,
        vo_Yuzu_chara_08,
        vo_Yuzu_chara_09,
        vo_Yuzu_dl_01,
        vo_Yuzu_dl_02,
        vo_Yuzu_home_01,
        vo_Yuzu_home_02,
        vo_Yuzu_home_03,
        vo_Yuzu_home_04,
        vo_Yuzu_home_05,
        vo_Yuzu_home_06,
        vo_Yuzu_home_07,
        vo_Yuzu_home_08,
        vo_Yuzu_home_09,
        vo_Yuzu_home_10,
        vo_Yuzu_home_11,
        vo_Yuzu_home_12,
        vo_Yuzu_home_13,
        vo_Yuzu_home_14,
        vo_Yuzu_home_15,
        vo_Yuzu_home_16,
        vo_Yuzu_home_17,
        vo_Yuzu_home_18,
        vo_Yuzu_home_19,
        vo_Yuzu_home_20,
        vo_Yuzu_other_01,
        vo_Yuzu_other_02,
        vo_Yuzu_other_03,
        vo_Yuzu_other_04,
        vo_Yuzu_pv_01,
        vo_Yuzu_skill_01,
        vo_Yuzu_skill_02,
        vo_Yuzu_summon_01,
        vo_Zenma_battle_01,
        vo_Zenma_battle_02,
        vo_Zenma_battle_03,
        vo_Zenma_battle_04,
        vo_Zenma_battle_05,
        vo_Zenma_battle_06,
        vo_Zenma_chara_01,
        vo_Zenma_chara_02,
        vo_Zenma_chara_03,
        vo_Zenma_chara_04,
        vo_Zenma_chara_05,
        vo_Zenma_chara_06,
        vo_Zenma_chara_07,
        vo_Zenma_chara_08,
        vo_Zenma_chara_09,
        vo_Zenma_dl_01,
        vo_Zenma_dl_02,
        vo_Zenma_home_01,
        vo_Zenma_home_02,
        vo_Zenma_home_03,
        vo_Zenma_home_04,
        vo_Zenma_home_05,
        vo_Zenma_home_06,
        vo_Zenma_home_07,
        vo_Zenma_home_08,
        vo_Zenma_home_09,
        vo_Zenma_home_10,
        vo_Zenma_home_11,
        vo_Zenma_home_12,
        vo_Zenma_home_13,
        vo_Zenma_home_14,
        vo_Zenma_home_15,
        vo_Zenma_home_16,
        vo_Zenma_home_17,
        vo_Zenma_home_18,
        vo_Zenma_home_19,
        vo_Zenma_home_20,
        vo_Zenma_other_02,
        vo_Zenma_other_03,
        vo_Zenma_other_04,
        vo_Zenma_other_05,
        vo_Zenma_other_06,
        vo_Zenma_pv_01,
        vo_Zenma_skill_01,
        vo_Zenma_skill_02,
        vo_Zenma_summon_01,
        vo_op_01,
        vo_op_02,
        vo_op_03,
        vo_op_04,
        vo_op_05,
        vo_op_06,
        vo_op_07,
        vo_op_08,
        vo_op_09,
        vo_op_10,
        vo_op_11,
        vo_op_12,
        vo_op_13,
        vo_op_14,
        vo_op_15,
        vo_op_16,
        vo_op_17,
        vo_op_18,
        vo_op_19,
        vo_op_20,
        vo_op_21,
        vo_op_22,
        vo_op_23,
        vo_op_24,
        vo_op_25,
        vo_op_26,
        vo_op_27,
        vo_op_28,
        vo_op_29,
        vo_op_30,
        vo_op_31,
        vo_op_32,
        vo_op_33,
        vo_op_34,
        vo_op_35,
        vo_op_36,
        vo_op_37,
        vo_op_38,
        vo_op_39,
        vo_op_40,
        vo_op_41,
        vo_op_42,
        vo_op_43,
        vo_op_44,
        vo_op_45,
        vo_op_46,
        vo_op_47,
        vo_op_48,
        vo_op_49,
        vo_op_50,
        vo_op_51,
        vo_op_52,
        vo_op_53,
        vo_op_54,
        vo_op_55,
        vo_op_56,
        vo_op_57,
        vo_op_58,
        vo_op_59,
        vo_op_60,
        vo_op_61,
        vo_op_62,
        vo_op_63,
        vo_op_64,
        vo_op_65,
        vo_op_66,
        vo_op_67,
        vo_op_68,
        vo_op_69,
        vo_op_70,
        vo_op_71,
        vo_op_72,
        vo_op_73,
        vo_op_74,
        vo_op_75,
        vo_op_76,
        vo_op_77,
        vo_op_78,
        vo_op_79,
        vo_op_80,
        vo_op_81,
    ];
}
