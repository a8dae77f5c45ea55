import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BrowserSound } from './sound';

const heard: string[] = [];
const fetched: string[] = [];
/** Whether the player has touched the page: browsers are silent before. */
let touched = false;
let offline = false;
let context: FakeContext;

class FakeContext {
  state = 'suspended';
  currentTime = 0;
  destination = {};
  constructor() {
    context = this;
  }
  async resume(): Promise<void> {
    if (touched) this.state = 'running';
  }
  async suspend(): Promise<void> {
    this.state = 'suspended';
  }
}

class FakeNode {
  gain = { value: 1 };
  onended: (() => void) | null = null;
  constructor(
    _context: unknown,
    private readonly options: { buffer?: { name: string } },
  ) {}
  connect = (next: unknown) => next;
  disconnect(): void {}
  start(): void {
    heard.push(this.options.buffer!.name);
  }
  stop(): void {}
}

beforeEach(() => {
  heard.length = fetched.length = 0;
  touched = offline = false;
  vi.stubGlobal('AudioContext', FakeContext);
  vi.stubGlobal('GainNode', FakeNode);
  vi.stubGlobal('DynamicsCompressorNode', FakeNode);
  vi.stubGlobal('AudioBufferSourceNode', FakeNode);
  vi.stubGlobal(
    'OfflineAudioContext',
    class {
      decodeAudioData = async (bytes: BufferSource) => ({
        name: new TextDecoder().decode(bytes),
        duration: 60,
      });
    },
  );
  vi.stubGlobal('fetch', async (url: string) => {
    fetched.push(url);
    if (offline) throw new TypeError('no network');
    return new Response(url);
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const settle = async (): Promise<void> => {
  for (let turns = 0; turns < 5; turns++) await new Promise((calm) => setImmediate(calm));
};

test('music and fresh sounds asked for before the first touch are heard after it, old sounds are not', async () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  const sound = new BrowserSound();
  const ended = vi.fn();
  sound.play('music', { loop: true });
  sound.play('old', { ended });
  vi.advanceTimersByTime(5000);
  sound.play('fresh');
  sound.unlock();
  await settle();
  expect(heard).toEqual([]);
  touched = true;
  sound.unlock();
  await settle();
  expect(heard).toEqual(['music', 'fresh']);
  expect(ended).toHaveBeenCalledOnce();
});

test('a hidden game is silent, also after a touch that came late', async () => {
  const sound = new BrowserSound();
  touched = true;
  sound.unlock();
  await settle();
  expect(context.state).toBe('running');
  sound.hidden = true;
  sound.unlock();
  await settle();
  expect(context.state).toBe('suspended');
  sound.hidden = false;
  await settle();
  expect(context.state).toBe('running');
});

test('sounds stay ready, music that has ended is forgotten', async () => {
  const sound = new BrowserSound();
  touched = true;
  sound.unlock();
  await settle();
  for (let time = 0; time < 2; time++) {
    sound.play('click').stop();
    sound.play('music', { loop: true }).stop();
    await settle();
  }
  expect(fetched).toEqual(['click', 'music', 'music']);
});

test('what the network has lost is heard when it is back: sounds the next time, music by itself', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const sound = new BrowserSound();
  touched = offline = true;
  sound.unlock();
  await settle();
  sound.play('click');
  sound.play('music', { loop: true });
  await settle();
  offline = false;
  sound.play('click');
  vi.advanceTimersByTime(5000);
  await settle();
  expect(heard).toEqual(['click', 'music']);
});
