namespace Vortelin.Playtest;

/// <summary>One picture of the gallery. Its action brings a freshly started game to what should be shown.</summary>
internal sealed record GalleryPicture(string Name, Action<Session> Show)
{
    /// <summary>The seconds that the game runs on afterwards, for animations to come to rest.</summary>
    public float SettleTime { get; init; } = 1.5f;

    public void Stage(Session session)
    {
        Show(session);
        session.Wait(SettleTime);
    }
}

/// <summary>The pictures of one area of the game.</summary>
internal interface IGallerySection
{
    IEnumerable<GalleryPicture> Pictures { get; }

    /// <summary>False for samples, tools and staged scenes, whose buttons a player never meets like this.</summary>
    bool IsPlayable => true;
}
