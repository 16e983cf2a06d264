namespace Engine;

/// <summary>A component whose size, or whose children's places, follow from what it holds.</summary>
internal interface ILaidOut
{
    /// <summary>Something has changed: it asks the stage for its turn, if that concerns it.</summary>
    void Invalidate();

    void LayOut();
}
