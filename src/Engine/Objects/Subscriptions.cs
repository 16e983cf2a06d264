/*
 * Hands a subscription to its owning component within a single call chain.
 */
namespace Engine;

public static class Subscriptions
{
    /// <summary>Ends with that component: <c>value.Subscribe(Show).AddTo(this)</c>.</summary>
    public static T AddTo<T>(this T subscription, Component owner)
        where T : IDisposable
    {
        owner.Own(subscription);
        // Typed as T, so the caller can keep it without a cast.
        return subscription;
    }
}
