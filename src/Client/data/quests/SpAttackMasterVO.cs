using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

public class SpAttackMasterVO : TerminableVO
{
    public int id;
    public string code;
    public int kind;
    public string sp_attack_from;
    public string sp_attack_item;
    public string sp_attack_enemy;
    public int hp;
    public string message;
    public int sort_order;

    public DateTime Begging_At => beginning_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MaxValue);

    public DateTime End_At => end_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue);

    public bool isActive => IsActiveAt(App.Now);

    /// <summary>Neither end belongs to the campaign. One without a readable start and end never runs.</summary>
    public bool IsActiveAt(DateTime now) => Begging_At < now && now < End_At;
}
