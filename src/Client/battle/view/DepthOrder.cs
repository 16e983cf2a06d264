namespace Orvane.Battle.UI;

/// <summary>Who stands nearer covers who stands farther away: the children lie in the order of their feet.</summary>
public sealed class DepthOrder : Component
{
    protected override void OnLateUpdate()
    {
        for (int i = 1; i < Node.ChildCount; i++)
        {
            int place = i;
            while (place > 0 && Node[place - 1].Position.Y < Node[i].Position.Y)
                place--;
            if (place < i)
                Node[i].Index = place;
        }
    }
}
