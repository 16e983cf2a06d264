/*
 * Links a guild, a recipient and a sender by their ids alone.
 */
namespace Orvane.VO;

public class GuildInitationVO
{
    public int guild_id;
    public int recipient_id;
    public int sender_id;
}
