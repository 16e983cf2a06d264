/*
 * Reads the values of training camp requests, hands them to Camps, where the rules are kept, and
 * shapes the answers.
 */
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.TrainingCamps;

/// <summary>Training camps: parties leave for some hours and come back with things.</summary>
public sealed class CampRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("training_camps/start", Start);
        routes.Post("training_camps/use_time_saving_item", Shorten);
        routes.Post("training_camps/cancel", Cancel);
        routes.Post("training_camps/complete", Complete);
    }

    public override object OfPlayer(Call call) => new { ProgressTrainingCampParties = Camps.Of(call).Select(View) };

    /// <summary>
    /// The status is the same for a party whose time is over; EndAt shows whether it can be
    /// received.
    /// </summary>
    private static Fields View(CampParty party) => Json.Join(party, new { Status = CampStatus.Running });

    private static object Start(Call call)
    {
        var values = call.Values;
        // Without a number, none are used, and the empty code passed below is never looked up,
        // because Camps.Saved returns first.
        var savers = values.Has("time_saving_item_num") ? values.Count("time_saving_item_num") : 0;
        return View(
            Camps.Start(call, values.Text("code"), values.Numbers("unit_ids"), values.OptionalText("time_saving_item_code") ?? "", savers)
        );
    }

    private static object Shorten(Call call) =>
        View(Camps.Shorten(call, call.Values.Number("id"), call.Values.Text("item_code"), call.Values.Count("item_num")));

    private static object? Cancel(Call call)
    {
        Camps.Cancel(call, call.Values.Number("id"));
        return null;
    }

    private static object Complete(Call call)
    {
        // Complete removes the party, so the answer carries only the result and the rewards, with
        // no party to view.
        var (isGreatSuccess, rewards) = Camps.Complete(call, call.Values.Number("id"));
        return new { IsGreatSuccess = isGreatSuccess, RewardItems = rewards };
    }
}
