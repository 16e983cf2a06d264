/*
 * Carries one group chat's id, names, member count and my_status as plain data.
 */
namespace Orvane.VO;

public class GroupChatVO
{
    public int id;
    public string name;
    public string owner_name;
    public int members_count;
    public int my_status;
}
