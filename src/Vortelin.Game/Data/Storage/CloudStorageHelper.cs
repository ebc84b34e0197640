/*
 * Stores records as UTF-8 JSON and hands them back as text, which the caller has to parse. Upload,
 * download and delete all get their path from NameOf, so the same arguments reach the same object.
 */
using System.Text;

namespace Vortelin.Game;

/// <summary>The storages' copies in the cloud store, in one folder for each account. Failures come as failed tasks.</summary>
public static class CloudStorageHelper
{
    private const string Root = "SeparatedData/";

    public static async Task UploadFile(string fileName, string folder, object? fileData)
    {
        // Runs before the await, so later changes to the record don't reach this upload.
        var content = Encoding.UTF8.GetBytes(JsonFieldOnlyMapper.ToJson(fileData));
        await Services.Cloud.Put(NameOf(fileName, folder), content).ConfigureAwait(false);
    }

    public static async Task<string> DownloadFile(string fileName, string folder) =>
        Encoding.UTF8.GetString(await Services.Cloud.Get(NameOf(fileName, folder)).ConfigureAwait(false));

    public static Task DeleteFile(string fileName, string folder) => Services.Cloud.Delete(NameOf(fileName, folder));

    /// <summary>
    /// Folder "u1" and file "BossRaidData" give "SeparatedData/u1/BossRaidData"; a refused folder
    /// throws before the store is called.
    /// </summary>
    private static string NameOf(string fileName, string folder) =>
        folder == "" ? Root + fileName
        : CloudPath.IsSegment(folder) ? $"{Root}{folder}/{fileName}"
        : throw new CloudStoreException(CloudStoreException.Unknown, "The account's id is not a valid folder name.");
}
