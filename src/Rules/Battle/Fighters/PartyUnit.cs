namespace BattleServer;

/// <summary>A unit that belongs to a player's party, on either side.</summary>
public abstract partial class PartyUnit(Battle battle, PlayerBase side) : Unit(battle)
{
    /// <summary>The party whose units stand in front.</summary>
    public const int MAIN_PARTY_INDEX = 0;
    public const int MAX_COUNT_IN_PARTY = 4;

    /// <summary>What the unit is to do at its next turn.</summary>
    public static class UNIT_BATTLE_CMD
    {
        public const string attack = "attack";
        public const string ability = "ability";

        // Nothing orders these two yet.
        public const string item = "item";
        public const string waiting = "waiting";

        /// <summary>Nobody has said.</summary>
        public const string auto = "auto";
    }

    /// <summary>The player whom the unit serves.</summary>
    public readonly PlayerBase side = side;

    public string code = "";

    /// <summary>The place in the party, 0 to 3.</summary>
    public int index;
    public bool leader_flag;
    public List<string> active_ability_codes = [];
    public List<string> special_ability_codes = [];
    public string passive_ability_code = "";

    /// <summary>What clients show for a normal attack.</summary>
    public string default_battle_effect = "";

    /// <summary>Special points that a hit taken, and a normal attack, bring.</summary>
    public int special_point_by_damage;
    public int special_point_normal_attack;

    /// <summary>The special matchups of the unit and of its weapons.</summary>
    public List<SpMaster> sp_attack_units = [];
    public List<SpMaster> sp_attack_weapons = [];
    public List<SpMaster> sp_defense_units = [];
    public List<SpMaster> sp_defense_weapons = [];

    public string battle_command = UNIT_BATTLE_CMD.auto;

    /// <summary>Steered by hand.</summary>
    public bool manual;

    /// <summary>By the battle index of the opponent.</summary>
    public readonly Dictionary<int, float> hate = [];

    /// <summary>Plays the unit; there from the time when the battle is ready.</summary>
    public Ai? ai;

    /// <summary>The weapon kind as a number, which enemies can be weak to.</summary>
    public abstract int weapon_kind { get; }

    /// <summary>The weapon kind as the code that passives name.</summary>
    public abstract string weapon_kind_code { get; }

    public bool main => party_index == MAIN_PARTY_INDEX;

    public override bool waiting => side.waiting_flag;

    public override bool action_enable => !waiting && base.action_enable;

    /// <summary>The special skill with the code, else the ability, or the special form that stands in for it: clients name what they know.</summary>
    public ActiveAbility? find_active_ability(string ability_code) =>
        special_abilities.Find(ability => ability.code == ability_code)
        ?? active_abilities.Find(ability => ability.code == ability_code)
        ?? active_abilities.Find(ability => ability.switched_special_ability?.code == ability_code);

    public override void reset_command()
    {
        base.reset_command();
        battle_command = UNIT_BATTLE_CMD.auto;
        named = null;
    }
}
