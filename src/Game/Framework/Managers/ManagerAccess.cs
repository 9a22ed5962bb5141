namespace Redoubt;

/// <summary>The one way to a manager, from anywhere: <c>ScoreManager.Instance</c>.</summary>
public static class ManagerAccess
{
    extension<T>(T) where T : SingletonManager
    {
        /// <summary>For a manager that is there in every scene where the caller works, from first activation on.</summary>
        public static T Instance => GlobalManagerRegistry.getManager<T>()
            ?? throw new InvalidOperationException($"Nothing here has a {typeof(T).Name}");

        /// <summary>For one that a scene may lack, or that may have gone already when a scene ends.</summary>
        public static T? IfPresent => GlobalManagerRegistry.getManager<T>();
    }
}
