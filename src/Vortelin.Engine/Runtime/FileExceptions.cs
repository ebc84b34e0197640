namespace Vortelin.Engine;

/// <summary>Tells the file system's refusals from faults of the program.</summary>
public static class FileExceptions
{
    extension(Exception exception)
    {
        /// <summary>A file is missing, locked or forbidden, or the disk is full.</summary>
        public bool IsFileFailure => exception is IOException or UnauthorizedAccessException;
    }
}
