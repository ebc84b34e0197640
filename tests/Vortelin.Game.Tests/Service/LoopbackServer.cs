/*
 * Listens on a free loopback port, records each request it reads and then answers it, or
 * misbehaves, as its properties say. The constructor starts the accept loop in the background, and
 * Listen hands every connection to its own Serve task, which parses it with Read. Tests set the
 * properties and inspect Requests from their own thread. Body, Redirect and Date are looked up
 * when the reply is written, so a change holds for the next reply. Dispose ends the loop and any
 * silent connection.
 */
using System.Collections.Concurrent;
using System.Collections.Specialized;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Web;

namespace Vortelin.Tests;

/// <summary>A real HTTP server on this machine that keeps what it was asked and answers as told.</summary>
public sealed class LoopbackServer : IDisposable
{
    public enum Manner
    {
        Answers,
        StaysSilent,
        HangsUp,
        CutsBodyShort,
    }

    /// <summary>
    /// Port 0 lets the system choose a free port, so several servers can run side by side.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource stopping = new();

    public LoopbackServer()
    {
        listener.Start();
        // The port is known only once the listener has started, so the order of these lines
        // matters.
        Address = $"http://{listener.LocalEndpoint}";
        _ = Task.Run(Listen);
    }

    public string Address { get; }
    public Manner Behaviour { get; set; }

    /// <summary>Where every request is sent on to.</summary>
    public string? Redirect { get; set; }

    /// <summary>The time that the replies name, if any.</summary>
    public DateTime? Date { get; set; }
    public byte[] Body { get; set; } = """{"s":200}"""u8.ToArray();
    public ConcurrentQueue<Request> Requests { get; } = new();

    public void AnswerWith(string text) => Body = Encoding.UTF8.GetBytes(text);

    public void Dispose()
    {
        stopping.Cancel();
        listener.Dispose();
    }

    private async Task Listen()
    {
        // Serve isn't awaited, so a connection kept silent doesn't hold up the next one. The loop
        // has no exit of its own: it ends when Dispose makes the accept throw.
        while (true)
            _ = Serve(await listener.AcceptTcpClientAsync(stopping.Token));
    }

    private async Task Serve(TcpClient client)
    {
        using var stream = new NetworkStream(client.Client, ownsSocket: true);
        // The request is recorded before the manner is looked at, so it can be checked even if no
        // answer follows.
        Requests.Enqueue(await Read(new StreamReader(stream)));
        if (Behaviour == Manner.StaysSilent)
            await Task.Delay(Timeout.Infinite, stopping.Token);
        if (Behaviour == Manner.HangsUp)
            return;
        // Promising 100 bytes more than are sent makes the client see the connection close in
        // mid-body.
        var length = Body.Length + (Behaviour == Manner.CutsBodyShort ? 100 : 0);
        await stream.WriteAsync(
            Encoding.ASCII.GetBytes(
                $"HTTP/1.1 {(Redirect == null ? "200 OK" : $"302 Found\r\nLocation: {Redirect}")}\r\n"
                    + (Date is { } date ? $"Date: {date:R}\r\n" : "")
                    + $"Content-Length: {length}\r\nConnection: close\r\n\r\n"
            )
        );
        await stream.WriteAsync(Body);
    }

    private async Task<Request> Read(StreamReader reader)
    {
        var start = (await reader.ReadLineAsync() ?? "").Split(' ');
        var headers = new NameValueCollection();
        // An empty line ends the headers. The limit of 2 keeps any further ": " inside the value.
        while (await reader.ReadLineAsync() is { Length: > 0 } line)
            headers.Add(line.Split(": ")[0], line.Split(": ", 2)[1]);
        // Content-Length counts bytes and this buffer characters; the two agree for ASCII text
        // such as URL-encoded forms.
        var body = new char[int.Parse(headers["Content-Length"] ?? "0")];
        if (body.Length > 0)
            await reader.ReadBlockAsync(body);
        var address = new Uri(Address + start[1]);
        return new(
            start[0],
            address.AbsolutePath,
            HttpUtility.ParseQueryString(address.Query),
            headers,
            HttpUtility.ParseQueryString(new string(body))
        );
    }

    public sealed record Request(
        string Method,
        string Path,
        NameValueCollection Query,
        NameValueCollection Headers,
        NameValueCollection Form
    );
}
