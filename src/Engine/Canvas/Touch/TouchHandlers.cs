namespace Redoubt.Engine;

// A finger's events go to the nearest component that takes them: on the touched object itself, else on one above it.

public interface IPressHandler
{
    void onPressed(Finger finger);

    /// <summary>Also called when the finger has left, was taken away or began to drag something else.</summary>
    void onReleased(Finger finger);
}

public interface IClickHandler
{
    /// <summary>Pressed and released over the same component, without a drag in between.</summary>
    void onClicked(Finger finger);
}

public interface IDragHandler
{
    /// <summary>The finger has moved further than it trembles.</summary>
    void onDragStarted(Finger finger);

    void onDragged(Finger finger);

    void onDragEnded(Finger finger);
}

public interface IWheelHandler
{
    void onWheelTurned(float amount);
}

public interface IHoverHandler
{
    void onHoverStarted();

    void onHoverEnded();
}
