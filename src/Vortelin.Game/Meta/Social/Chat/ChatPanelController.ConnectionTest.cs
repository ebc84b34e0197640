namespace Vortelin.Game;

// A second connection, for developers who want to see in the log what a server says.
public sealed partial class ChatPanelController
{
    private ChatSocket? manager;

    public void StartSocket()
    {
        CloseSocket();
        manager = Services.CreateChatSocket(Services.Settings.ChatAddress);
        manager.Received += LogEvent;
        manager.On("new message", line => SLog.Log($"{line.Text("username")}: {line.Text("message")}"));
        manager.On(ChatSocket.Opened, _ => SetUserName());
        manager.Connect();
    }

    public void SetUserName() => manager?.Emit("add user", "Yey");

    public void CloseSocket()
    {
        manager?.Close();
        manager = null;
    }
}
