/** Phones can send a ping; a browser can't, and answers the other side's. */
export type Connection = WebSocket & { ping?: () => void };

type Options = {
  protocols?: string[];
  /** Milliseconds allowed for opening. */
  timeoutInterval?: number;
  onOpen: () => void;
  onMessage: (data: unknown) => void;
  /** Once, whether it was closed, broke or never opened. */
  onClose: () => void;
};

/** One attempt at a WebSocket connection. When to make the next is the caller's matter. */
export function ReconnectingWebSocket(address: string, { protocols = [], timeoutInterval = 2000, onOpen, onMessage, onClose }: Options) {
  const connection: Connection = new WebSocket(address, protocols);
  const opening = setTimeout(end, timeoutInterval);

  /** Tells nobody: on a dead line the close event can take a minute. */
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
