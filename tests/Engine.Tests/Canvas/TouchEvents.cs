namespace Redoubt.Engine.Tests;

/// <summary>Hands the events of fingers on its object, and on those below it, to whoever sets its actions.</summary>
public sealed class TouchEvents : Component, IPressHandler, IClickHandler, IDragHandler
{
    public Action<Finger>? Pressed { get; set; }

    public Action<Finger>? Released { get; set; }

    public Action<Finger>? Clicked { get; set; }

    public Action<Finger>? DragStarted { get; set; }

    public Action<Finger>? Dragged { get; set; }

    public Action<Finger>? DragEnded { get; set; }

    public void onPressed(Finger finger) => Pressed?.Invoke(finger);

    public void onReleased(Finger finger) => Released?.Invoke(finger);

    public void onClicked(Finger finger) => Clicked?.Invoke(finger);

    public void onDragStarted(Finger finger) => DragStarted?.Invoke(finger);

    public void onDragged(Finger finger) => Dragged?.Invoke(finger);

    public void onDragEnded(Finger finger) => DragEnded?.Invoke(finger);
}
