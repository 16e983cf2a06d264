/*
 * Describes one chat partner for a list, deriving the age and the preview from the raw message.
 */
using Orvane.Core;

namespace Orvane.VO;

/// <summary>A partner in personal chat, with the last message.</summary>
public class ConversationVO
{
    public const int MAX_TEXT_LENGTH = 26;

    [NonSerialized]
    public PlayerVOBase playerVOBase;

    public int id;
    public string content;
    public bool is_stamp;
    public string time;

    public DateTime parsed_time => ChatTime.Parse(time);

    public string display_time
    {
        get
        {
            // Whole spans of 24 hours, not calendar days: 23 hours ago still shows the clock.
            var days = (App.Now - parsed_time).Days;
            return days < 1 ? ChatTime.Clock(time) : days + "日前";
        }
    }

    /// <summary>
    /// 26 characters stay whole; 27 become the first 25 and the dots.
    /// </summary>
    public string last_message =>
        is_stamp ? "スタンプを送信"
        : content.Length <= MAX_TEXT_LENGTH ? content
        : content[..(MAX_TEXT_LENGTH - 1)] + "･･･";
}
