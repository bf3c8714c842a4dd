export default () => globalThis.stopTestBackend();
