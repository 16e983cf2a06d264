/*
 * Takes a copy of an enemy's slot, hate target, barrier and stance numbers at the moment the info
 * is made, so later changes to the enemy don't reach what it lists.
 */
namespace BattleServer;

public sealed partial class EnemyUnit
{
    private protected override UnitInfo new_info(long serial) => new EnemyInfo(this, serial);

    sealed class EnemyInfo(EnemyUnit enemy, long serial) : UnitInfo(enemy, serial)
    {
        readonly int pos = enemy.pos;
        readonly int hate_unit_id = enemy.hate_unit_id;
        readonly int real_barrier_hp = enemy.real_barrier_hp;
        readonly int max_barrier_hp = enemy.max_barrier_hp;
        /// <summary>
        /// Goes below 0 when damage breaks the stance: 100 hit for 130 is listed as -30.
        /// </summary>
        readonly int break_hp = enemy.stance_break_hp;
        readonly int max_break_hp = enemy.stance_break_max_hp;

        protected override Entries listed()
        {
            var document = base.listed();
            document.Add("pos", pos);
            document.Add("hate_unit_id", hate_unit_id);
            document.Add("real_barrier_hp", real_barrier_hp);
            document.Add("max_barrier_hp", max_barrier_hp);
            document.Add("break_hp", break_hp);
            document.Add("max_break_hp", max_break_hp);
            return document;
        }
    }
}
