/*
 * Loads the player's cards into App.core.playerVO.memorial_cards and changes that shared list only
 * once the server has replied. ChangeFavorite marks a card in the list that LoadMemorialCardVO has
 * put there, so the load has to come first for the mark to show. UpdateStatus stores nothing and
 * hands the bonuses straight to its caller. PackOpen takes the opened packs from the player's
 * stack and passes on the card codes without adding them to the album.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The album of cards.</summary>
public sealed class MemorialCardProxy : BaseProxy
{
    public void LoadMemorialCardVO(Action? callBack) => loader.GetJSON("/api/memorial_cards.json", callback: reply =>
        {
            App.core.playerVO.memorial_cards = BuildVOs<MemorialCardVO>(reply);
            callBack?.Invoke();
        });

    public void ChangeFavorite(string memorialCardCode, bool isFavorite, Action? callBack = null) =>
        loader.PostJSON("/api/memorial_cards/favorite.json", new JObject { ["code"] = memorialCardCode, ["favorite"] = isFavorite }, _ =>
        {
            // A card that is not in the loaded list is passed over, and callBack still runs.
            if (App.core.playerVO.memorial_cards.Find(card => card.memorial_card_code == memorialCardCode) is { } card)
                card.favorited = isFavorite;
            callBack?.Invoke();
        });

    /// <param name="updateStatusAction">Gets each value that the album raises, and by how much.</param>
    public void UpdateStatus(Action<string, decimal>? updateStatusAction, Action? callBack = null) =>
        loader.GetJSON("/api/memorial_cards/memorial_collect_bonus_attribute.json", callback: reply =>
        {
            // Each row is a pair, name first and number second: ["x", 5] is handed on as "x" and
            // 5m. Without updateStatusAction the numbers are not converted either, since ?. skips
            // its arguments.
            foreach (var bonus in reply)
                updateStatusAction?.Invoke(
                    bonus[0]!.ToString(),
                    Convert.ToDecimal(((JValue)bonus[1]!).Value, CultureInfo.InvariantCulture)
                );
            callBack?.Invoke();
        });

    /// <summary>Opens packs. The veil stays up for what follows.</summary>
    /// <param name="callBack">Gets the codes of the cards by the number of the pack, from "0".</param>
    public void PackOpen(ItemMasterVO itemMasterVO, int openCount, Action<Dictionary<string, List<string>>>? callBack)
    {
        loader.PostJSON(
            "/api/gachas/open_pack.json",
            new JObject { ["gacha_code"] = itemMasterVO.kind_code, ["count"] = openCount },
            reply =>
            {
                var packs = Required(reply, "each_result");
                // The keys come from openCount, not from the reply: 2 looks up "0" and "1", and
                // further entries are ignored.
                var cards = Enumerable
                    .Range(0, openCount)
                    .Select(static place => place.ToString(CultureInfo.InvariantCulture))
                    .ToDictionary(place => place, place => Required(packs, place).Select(static code => code.ToString()).ToList());
                // The stack is found by code, while the request names the pack by kind_code. A
                // stack that falls to 0 stays in the list.
                if (App.core.items.Find(stack => stack.item_code == itemMasterVO.code) is { } left)
                    left.num -= openCount;
                callBack?.Invoke(cards);
            },
            request =>
            {
                // Only a refusal is shown here, and callBack runs after no failure.
                if (AppLoader.HasRefused(request))
                    AppLoader.Print("確認", AppLoader.MessageOf(request));
            },
            nonModalHide: true
        );
    }
}
