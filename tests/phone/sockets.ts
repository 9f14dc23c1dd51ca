// React Native puts a `WebSocket` of its own in the place of this one.
const BrowserSocket = WebSocket;

const sockets = new Map<number, WebSocket>();
let emit: (event: string, data: object) => void;

export function watchSockets(tell: typeof emit) {
  emit = tell;
}

export const WebSocketModule = {
  connect(url: string, protocols: string[] | null, _options: object, id: number) {
    // The bundle was made without a server's address, so its sockets name no host.
    const socket = new BrowserSocket(url.replace('wss:///', `ws://${location.host}/`), protocols ?? []);
    // Android knows a socket only once it is open: it can't be closed before.
    if (PHONE === 'ios') sockets.set(id, socket);
    socket.onopen = () => {
      sockets.set(id, socket);
      emit('websocketOpen', { id, protocol: socket.protocol });
    };
    socket.onmessage = ({ data }) => emit('websocketMessage', { id, type: 'text', data });
    socket.onclose = ({ wasClean, code, reason }) => {
      sockets.delete(id);
      emit(wasClean ? 'websocketClosed' : 'websocketFailed', { id, code, reason, message: 'The connection was lost' });
    };
  },
  send: (text: string, id: number) => sockets.get(id)?.send(text),
  close: (code: number, reason: string, id: number) => sockets.get(id)?.close(code, reason),
};
