namespace Orvane.Battle;

/// <summary>Where a battle stands on the screen. Those without a step of their own are never reached.</summary>
public enum BattleMode
{
    NONE = 0,
    LOAD_SCENE_WAIT = 1,
    LOAD_ASSET_BUNDLE_WAIT = 2,
    WAIT_BATTLE_START = 3,
    CREATE_UNIT_WAIT = 4,
    SYNC_ALL_WAIT = 5,
    BATTLE_LOOP = 6,
    WON_UNIT_START_WAIT = 7,
    WON_UNIT_WAIT = 8,
    WON_LOOP = 9,
    LOST_UNIT_WAIT = 10,
    LOST = 11,
    LOST_LOOP = 12,
    LOT_RESULT_WAIT = 13,
    LOT = 14,
    LOT_LOOP = 15,
    FINISH = 16,
    FINISH_LOOP = 17,
    LOAD_RESULT = 18,
    LOAD_RESULT_WAIT = 19,
    RESULT = 20,
    RESULT_LOOP = 21,
    EXIT = 22,
    FADE_OUT = 23,
    GOTO_HOME = 24,
    GOTO_HOME_LOOP = 25,
    JOIN_FAILD = 26,
    JOIN_FAILD_WAIT = 27,
    ERROR = 28,
    ERROR_WAIT = 29,
    API_WAIT = 30,
    SOLO_CONTINUE_WAIT = 31,
    SOLO_CONTINUE_YES = 32,
    SOLO_CONTINUE_NO = 33,
}

/// <summary>What the scene has to do after a frame of the battle.</summary>
public enum ReturnStatus
{
    STAY = 0,

    /// <summary>Close the pause menu and keep it closed: something large is being shown.</summary>
    CANNOT_PAUSE = 1,
    WON = 2,
    LOSE = 3,

    /// <summary>The fight begins.</summary>
    START = 4,
    TUTORIAL_WON = 5,
}
