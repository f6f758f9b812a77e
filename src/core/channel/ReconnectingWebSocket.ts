/** Only phones can send a ping. A browser just answers the server's pings. */
type Connection = WebSocket & { ping?: () => void };

type Handlers = {
  onOpen: () => void;
  onMessage: (data: unknown) => void;
  /** Called once, whether the connection was closed, broke or never opened. */
  onClose: () => void;
};

/** How long a connection may take to open. */
const OPENING_MS = 2000;

/** Opens one connection, and in spite of its name no further one: the caller decides when to try again. */
export function ReconnectingWebSocket(address: string, { onOpen, onMessage, onClose }: Handlers) {
  const connection: Connection = new WebSocket(address);
  const opening = setTimeout(end, OPENING_MS);

  /** Closes without calling `onClose`, and doesn't wait for the close event, which can take a minute on a dead connection. */
  function drop() {
    clearTimeout(opening);
    connection.onopen = connection.onmessage = connection.onclose = connection.onerror = () => {};
    connection.close();
  }

  function end() {
    drop();
    onClose();
  }

  connection.onopen = () => {
    clearTimeout(opening);
    onOpen();
  };
  connection.onmessage = ({ data }) => onMessage(data);
  connection.onclose = connection.onerror = end;
  return { connection, drop };
}
