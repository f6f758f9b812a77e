/** Only phones can send a ping. A browser just answers the server's pings. */
export type Connection = WebSocket & { ping?: () => void };

type Options = {
  protocols?: string[];
  /** Connection timeout in milliseconds. */
  timeoutInterval?: number;
  onOpen: () => void;
  onMessage: (data: unknown) => void;
  /** Called once, whether the connection was closed, broke or never opened. */
  onClose: () => void;
};

/** A single connection attempt. The caller decides when to try again. */
export function ReconnectingWebSocket(address: string, { protocols = [], timeoutInterval = 2000, onOpen, onMessage, onClose }: Options) {
  const connection: Connection = new WebSocket(address, protocols);
  const opening = setTimeout(end, timeoutInterval);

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
