using SDL;

namespace Redoubt.Engine;

/// <summary>Sees every event of the window system as it comes.</summary>
public delegate void WindowEventHandler(in SDL_Event windowEvent);
