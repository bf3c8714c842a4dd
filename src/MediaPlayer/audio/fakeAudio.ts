/** A silent replacement for the browser's `Audio` element. Tests simulate its events with `emit`. */
export class FakeAudio extends EventTarget {
  static latestInstance: FakeAudio;
  static isAutoplayBlocked = false;

  src = '';
  currentTime = 0;
  duration = NaN;
  paused = true;
  readyState = 0;

  constructor() {
    super();
    FakeAudio.latestInstance = this;
  }

  emit(event: string, changes: Partial<FakeAudio> = {}) {
    Object.assign(this, changes);
    this.dispatchEvent(new Event(event));
  }

  finishLoading(duration: number) {
    this.emit('loadedmetadata', { duration, readyState: 4 });
  }

  finishPlayback() {
    this.emit('pause', { paused: true, currentTime: this.duration });
    this.emit('ended');
  }

  async play() {
    if (FakeAudio.isAutoplayBlocked) throw new DOMException('', 'NotAllowedError');
    this.emit('play', { paused: false });
  }

  pause() {
    if (!this.paused) this.emit('pause', { paused: true });
  }

  removeAttribute() {
    this.src = '';
  }

  load() {
    this.emit('emptied', { currentTime: 0, duration: NaN, paused: true, readyState: 0 });
  }
}

export const installFakeAudio = () =>
  Object.assign(globalThis, { Audio: FakeAudio, HTMLMediaElement: { HAVE_NOTHING: 0, HAVE_FUTURE_DATA: 3 } });
