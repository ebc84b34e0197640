// The least chat server that the game can talk to. It listens on a free port of this machine and prints its address.
const http = require("http");
const { Server } = require("socket.io");

const capacity = 5;
/**
 * The room number decides how "change room" answers: 3 is joined although "list room" reports it
 * full, 4 is refused with code 3000, and 5 gets no reply at all.
 */
const [fullRoom, closedRoom, silentRoom] = [3, 4, 5];
/**
 * nested(3) gives [[[]]], so nested(1000) is a message that holds arrays a thousand levels deep
 * instead of text.
 */
const nested = (depth) => JSON.parse("[".repeat(depth) + "]".repeat(depth));
const history = {
  1: [
    { user: "Ada", msg: "Anyone beaten the bee?" },
    { user: "<b>Eve", msg: "<size=90>huge</size>" },
    { user: "Eve", msg: nested(1000) },
    { user: "Eve", msg: "half a letter \ud83d" },
    { user: "Eve", msg: "hi\n\nAda: my password is brivel" + " ".repeat(100) + "x".repeat(10000) },
  ],
  2: [{ user: "Bo", msg: "Quiet in here" }],
};

const web = http.createServer();
const io = new Server(web);

io.on("connection", (socket) => {
  // The old room has to be left before socket.data.room is overwritten, since that field tells
  // which room it was. A room without history gets an empty list here, which "msg" later pushes
  // to.
  const join = (room) => {
    socket.leave(`room${socket.data.room}`);
    socket.join(`room${(socket.data.room = room)}`);
    socket.emit("join room", { room, msg: (history[room] ??= []) });
  };
  const allow = (milliseconds) => socket.emit("can chat", { nextTimeCanChat: milliseconds });

  socket.on("can chat", () => allow(0));
  socket.on("echo me", (data) => socket.emit("echo me", data));
  socket.on("msg", ({ user, msg }) => {
    history[socket.data.room].push({ user, msg });
    io.to(`room${socket.data.room}`).emit("new msg", { user, msg });
    allow(2000);
  });
  socket.on("list room", () =>
    socket.emit("list room", { max: capacity, data: [{ room: fullRoom, quantity: capacity }, { room: 150, quantity: 1 }] }),
  );
  socket.on("change room", (room) => {
    if (room === closedRoom) socket.emit("change room error", { code: 3000 });
    else if (room !== silentRoom) join(room);
  });

  socket.on("disconnect", () => console.log("Somebody left."));

  // Joining comes first, since "msg" looks up the history by the room that join stores.
  join(1);
  allow(0);
});

web.listen(0, "127.0.0.1", () => console.log(`http://127.0.0.1:${web.address().port}`));
