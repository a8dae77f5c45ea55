/*
 * Tests `BrowserSound` against fake Web Audio classes, a fake network and an audio clock that is
 * moved by hand. A played file goes through the `fetch` stub and the fake decoder to a `FakeNode`,
 * whose `start` records it in `heard` and `starts`. `pass` moves the audio clock and ends sounds,
 * while timers and `performance` are faked separately where a test needs them. The context remains
 * suspended until `touched` is true and `resume` is called.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BrowserSound } from './sound';

const heard: string[] = [];
const fetched: string[] = [];
/** For each started sound: its name, its start on the audio clock, and its offset in seconds. */
const starts: [name: string, when: number, offset: number][] = [];
/** Sounds that play or are scheduled. */
const sources = new Set<FakeNode>();
/** True after the first touch. Browsers play no sound before it. */
let touched = false;
/** Files whose download fails. */
const lost = new Set<string>();
/** Files that the server refuses. */
const refused = new Set<string>();
/**
 * The context that was created last. `BrowserSound` creates it itself, so the constructor hands it
 * to the tests here.
 */
let context: FakeContext;

class FakeContext {
  state = 'suspended';
  currentTime = 0;
  /** True after a phone call on some iPhones, until the context is suspended. */
  standsStill = false;
  destination = {};
  constructor() {
    context = this;
  }
  async resume(): Promise<void> {
    if (touched) this.state = 'running';
  }
  /**
   * Only this gets a standing clock going again, so a mere `resume` isn't enough to pass the phone
   * call test.
   */
  async suspend(): Promise<void> {
    this.state = 'suspended';
    this.standsStill = false;
  }
}

/**
 * Replaces gain, compressor and source nodes alike, so it has the members of all of them. Only
 * sources get a buffer and are started.
 */
class FakeNode {
  gain = { value: 1, setValueAtTime() {}, linearRampToValueAtTime() {} };
  onended: (() => void) | null = null;
  end = 0;
  constructor(
    _context: unknown,
    private readonly options: { buffer?: { name: string; duration: number } },
  ) {}
  connect = (next: unknown) => next;
  disconnect(): void {}
  start(when: number, offset: number): void {
    const { name, duration } = this.options.buffer!;
    heard.push(name);
    starts.push([name, when, offset]);
    // An offset skips the beginning: a start at 131.7 with offset 1.5 ends a buffer of 10.2
    // seconds at 140.4.
    this.end = when + duration - offset;
    sources.add(this);
  }
  /**
   * Doesn't call `onended`, so a stopped sound isn't mistaken for one that played to its end.
   */
  stop(): void {
    sources.delete(this);
  }
}

beforeEach(() => {
  heard.length = fetched.length = starts.length = 0;
  sources.clear();
  lost.clear();
  refused.clear();
  touched = false;
  vi.stubGlobal('AudioContext', FakeContext);
  vi.stubGlobal('GainNode', FakeNode);
  vi.stubGlobal('DynamicsCompressorNode', FakeNode);
  vi.stubGlobal('AudioBufferSourceNode', FakeNode);
  vi.stubGlobal(
    'OfflineAudioContext',
    class {
      /**
       * The `fetch` stub answers with the URL as the file's content, so the decoded name is the
       * file name. A buffer lasts 10.2 seconds but `music` states 10, so consecutive pieces
       * overlap by 0.2.
       */
      decodeAudioData = async (bytes: BufferSource) => ({
        name: new TextDecoder().decode(bytes),
        duration: 10.2,
      });
    },
  );
  vi.stubGlobal('fetch', async (url: string) => {
    fetched.push(url);
    if (lost.has(url)) throw new TypeError('no network');
    return new Response(url, { status: refused.has(url) ? 403 : 200 });
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const short = (file: string) => [{ file, seconds: 1 }];
const music = ['one', 'two', 'three'].map((file) => ({ file, seconds: 10 }));

/** Advances the audio clock. */
async function pass(seconds: number): Promise<void> {
  if (!context.standsStill) context.currentTime += seconds;
  for (const source of sources) {
    if (source.end > context.currentTime) continue;
    // Removed before `onended` runs, which may start another sound. Deleting from a set while
    // looping over it is allowed.
    sources.delete(source);
    source.onended?.();
  }
  await settle();
}

const settle = async (): Promise<void> => {
  // Several rounds, because download and decoding are a chain of promises. `setImmediate` must
  // stay real, which is why the tests name the few functions that they fake.
  for (let turns = 0; turns < 5; turns++) await new Promise((calm) => setImmediate(calm));
};

test('the first touch starts waiting music and recent sounds, but not old ones', async () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  const sound = new BrowserSound();
  const ended = vi.fn();
  sound.play(music, { loop: true });
  sound.play(short('old'), { ended });
  vi.advanceTimersByTime(5000);
  sound.play(short('fresh'));
  // "old" counts as ended although it was never heard.
  expect(ended).toHaveBeenCalledOnce();
  // Without a touch, the context stays suspended, and the waiting sounds must survive this
  // attempt.
  sound.unlock();
  await settle();
  expect(heard).toEqual([]);
  touched = true;
  sound.unlock();
  await settle();
  // Sorted, because the order between music and sounds doesn't matter. "two" is there because the
  // next piece is scheduled in advance.
  expect(heard.sort()).toEqual(['fresh', 'one', 'two']);
});

test('a hidden game is silent, even if a touch arrives late', async () => {
  const sound = new BrowserSound();
  touched = true;
  sound.unlock();
  await settle();
  expect(context.state).toBe('running');
  sound.hidden = true;
  sound.unlock();
  await settle();
  expect(context.state).toBe('suspended');
  // No further touch is needed to go on.
  sound.hidden = false;
  await settle();
  expect(context.state).toBe('running');
});

test('if the clock stands still after a phone call, the context is restarted, but not otherwise', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const sound = await unlocked();
  const restart = vi.spyOn(context, 'suspend');
  const play = async (): Promise<void> => {
    // Moves timers and audio clock together, 2 seconds in steps of 0.1, so that a working clock
    // doesn't look as if it stood still.
    for (let i = 0; i < 20; i++) {
      vi.advanceTimersByTime(100);
      await pass(0.1);
    }
  };
  await play();
  expect(restart).not.toHaveBeenCalled();
  sound.hidden = true;
  await play();
  sound.hidden = false;
  context.standsStill = true;
  const before = context.currentTime;
  await play();
  // The clock can only have moved if the context was suspended in between and then resumed.
  expect([context.state, context.currentTime > before]).toEqual(['running', true]);
});

async function unlocked(): Promise<BrowserSound> {
  const sound = new BrowserSound();
  touched = true;
  sound.unlock();
  await settle();
  return sound;
}

test('music is downloaded once, plays piece by piece, repeats, and continues after a pause', async () => {
  const playing = (await unlocked()).play(music, { loop: true });
  await settle();
  expect([fetched, heard]).toEqual([
    ['one', 'two', 'three'],
    ['one', 'two'],
  ]);
  // The clock reaches 31.5, which is 1.3 seconds into the second round.
  for (let piece = 0; piece < 3; piece++) await pass(10.5);
  playing.pause();
  // The piece scheduled in advance is cancelled too, so "two" is started anew after the pause.
  expect(sources.size).toBe(0);
  await pass(100);
  playing.resume();
  await settle();
  const moment = (seconds: number) => expect.closeTo(seconds, 6);
  // Each start is planned 0.2 seconds ahead. Music resumed at 131.5 starts at 131.7, and its
  // offset is 31.7 - 30.2 = 1.5. The remaining 8.5 seconds put "two" at 140.2.
  expect(starts).toEqual([
    ['one', moment(0.2), 0],
    ['two', moment(10.2), 0],
    ['three', moment(20.2), 0],
    ['one', moment(30.2), 0],
    ['two', moment(40.2), 0],
    ['one', moment(131.7), moment(1.5)],
    ['two', moment(140.2), 0],
  ]);
  playing.stop();
  await pass(20);
  expect([sources.size, starts.length, fetched.length]).toEqual([0, 7, 3]);
});

test.each([
  ['a little late starts at the current position of the music', 12, 2],
  ['very late starts at its beginning', 40, 0],
])('a piece of music that is loaded %s', async (_, comes, offset) => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  lost.add('two');
  (await unlocked()).play(music, { loop: true });
  await settle();
  await pass(comes);
  lost.clear();
  // Triggers the next download attempt. The audio clock doesn't move meanwhile.
  vi.advanceTimersByTime(5000);
  await settle();
  // "two" was due at 10.2. At 12.2 it starts 2 seconds in, but at 40.2 its 10 seconds are long
  // over, so it starts at 0.
  expect(starts[1]).toEqual(['two', comes + 0.2, expect.closeTo(offset, 6)]);
});

test('after a failed download, a sound is loaded when it is played again, and music automatically', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const sound = await unlocked();
  lost.add('click').add('one');
  sound.play(short('click'));
  sound.play(music, { loop: true });
  await settle();
  lost.clear();
  sound.play(short('click'));
  vi.advanceTimersByTime(5000);
  await settle();
  // The first click isn't made up for later, so only the second one is heard.
  expect(heard).toEqual(['click', 'one', 'two']);
  sound.play(short('click'));
  await settle();
  // One failed and one successful request. The third click uses the loaded sound.
  expect(fetched.filter((file) => file === 'click')).toHaveLength(2);
});

test('a sound that the server refuses is requested only now and then, and heard as soon as the server gives it', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const sound = await unlocked();
  refused.add('hit');
  const play = async () => {
    sound.play(short('hit'));
    await settle();
  };
  for (let i = 0; i < 5; i++) await play();
  // The four later plays cause no request of their own.
  expect(fetched).toEqual(['hit']);
  refused.clear();
  vi.advanceTimersByTime(5000);
  await play();
  // Heard once: the five refused plays aren't repeated.
  expect(heard).toEqual(['hit']);
});
