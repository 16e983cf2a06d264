using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace LocalServer.Storage;

/// <summary>
/// The file's log, into which every transaction writes, on its way to the disk. Waiting for the disk takes as long as several requests, so a
/// thread of its own does it while the next transactions run; whatever is committed meanwhile waits for the next turn together.
/// </summary>
internal sealed class DiskLog : IDisposable
{
    // Linux' numbers for what can go wrong.
    private const int Interrupted = 4;
    private const int Unfit = 22;
    private const int Unsupported = 95;

    private readonly Inbox<Transaction> committed = new();
    private readonly SafeFileHandle log;
    private readonly Thread thread;

    /// <param name="file">The one that the log belongs to.</param>
    public DiskLog(string file)
    {
        log = File.OpenHandle(file + "-wal", FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
        thread = new Thread(Work) { Name = "Disk", IsBackground = true };
        thread.Start();
    }

    /// <summary>Returns when the disk has all of the file, or when it is on one that can't be waited for.</summary>
    /// <exception cref="IOException">The disk fails, or is full.</exception>
    public static void Flush(SafeFileHandle file)
    {
        // There the library says nothing of a disk that fails.
        if (!OperatingSystem.IsLinux())
        {
            RandomAccess.FlushToDisk(file);
            return;
        }
        while (fsync(file) != 0)
            if (Marshal.GetLastPInvokeError() is var error and not Interrupted)
            {
                if (error is Unfit or Unsupported)
                    return;
                throw new IOException(Marshal.GetPInvokeErrorMessage(error), error);
            }
    }

    /// <param name="hasWritten">Otherwise there is nothing new to wait for.</param>
    /// <param name="onDisk">Called in the order of the transactions, once the disk has this one and all before it.</param>
    public void Add(bool hasWritten, Action onDisk) => committed.Add(new Transaction(hasWritten, onDisk));

    /// <summary>Returns when all that was added is on the disk.</summary>
    public void Dispose()
    {
        committed.Close();
        thread.Join();
        log.Dispose();
    }

    private void Work()
    {
        while (committed.TakeAll() is { Count: > 0 } together)
        {
            var isOnDisk = false;
            foreach (var transaction in together)
            {
                // One turn takes along all that was committed before it. What has only read and comes before the first change waits for none.
                if (transaction.HasWritten && !isOnDisk)
                {
                    // A disk that fails ends the server: nobody could say any more what is kept. The next one finds what the disk has, and
                    // whoever got no answer asks again.
                    Flush(log);
                    isOnDisk = true;
                }
                transaction.OnDisk();
            }
        }
    }

    [DllImport("libc", SetLastError = true)]
    private static extern int fsync(SafeFileHandle file);

    private readonly record struct Transaction(bool HasWritten, Action OnDisk);
}
