namespace Vortelin.Engine;

/// <summary>Tells the file system's refusals from faults of the program.</summary>
public static class FileExceptions
{
    private const int UnixDiskFull = 28;
    private const int WindowsDiskFull = unchecked((int)0x80070070);

    extension(Exception exception)
    {
        /// <summary>A file is missing, locked or forbidden, or the disk is full.</summary>
        public bool IsFileFailure => exception is IOException or UnauthorizedAccessException;

        public bool IsDiskFull => exception.HResult is UnixDiskFull or WindowsDiskFull;
    }
}
