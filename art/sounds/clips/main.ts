/** The music of the home base. */
import type { Clips } from '../clip';
import { handHigh, handLow, handSlap, shaker, woodblock } from '../synth/drums';
import { bass, flute, kalimba, marimba, pad } from '../synth/instruments';
import { type DrumPart, type Part, Song } from '../synth/song';

const thumbs: Part = { name: 'thumbs', play: kalimba, gain: 0.5, room: 0.3 };
/**
 * Also a kalimba, but with about half the gain of `thumbs`, so that the accompaniment stays below
 * a melody on the same instrument.
 */
const ripple: Part = { name: 'ripple', play: kalimba, gain: 0.27, room: 0.35 };
const bars: Part = { name: 'bars', play: marimba, gain: 0.34, room: 0.2 };
const whistle: Part = { name: 'whistle', play: flute, gain: 0.4, room: 0.4 };
const deep: Part = { name: 'deep', play: bass, gain: 0.55, room: 0.04 };
const air: Part = { name: 'air', play: pad, gain: 0.34, room: 0.3 };

const low: DrumPart = { play: handLow, gain: 0.55, room: 0.1 };
const high: DrumPart = { play: handHigh, gain: 0.62, room: 0.16 };
const slap: DrumPart = { play: handSlap, gain: 0.6, room: 0.2 };
const seeds: DrumPart = { play: shaker, gain: 0.36, room: 0.08 };
const block: DrumPart = { play: woodblock, gain: 0.22, room: 0.25 };

// The main melody.
const question = 'g4 c5 d5 e5! - - d5 c5 | d5 - - b4 g4 - . .';
/**
 * `question` and `wonder` have two bars each. `morning` and `home` open with both and add four
 * bars of their own, so a change here is heard in both sections.
 */
const wonder = 'a4 c5 d5 e5! - - g5 e5 | d5 - c5 a4 - - . .';

export function mainTheme(): Song {
  // The sections fill the 36 bars in order: 8 + 8 + 8 + 4 + 8. A section of another length moves
  // the start of all later ones and changes `bars`. `home` ends on Gsus4 and G, which lead back to
  // the C at the start of `morning`.
  const song = new Song({ tempo: 104, bars: 36, loop: true, swing: 0.05 });
  morning(song, 0);
  walk(song, 8);
  hill(song, 16);
  dance(song, 24);
  home(song, 28);
  return song;
}

/** The kalimba plays the melody, with few other instruments. */
function morning(song: Song, bar: number): void {
  song.chords(bar, 'C | G/B | Am7 | F | C/E | F | Dm7 | Gsus4 G');
  song.tune(
    thumbs,
    bar,
    `${question} | ${wonder}
    | g4 c5 d5 e5! - - g5 e5 | a5 - g5 f5 - - c5 - | d5 e5 f5 a5! - - g5 f5 | g5 - - - d5 - . .`,
  );
  song.accompany(ripple, bar, 8, 'c4', '. 0? 1 2 . 1? 2 0 | . 0? 2 1 . 2? 1 .');
  song.accompany(deep, bar, 8, 'e2', 'r - - . . . f? . | r - - . r? - . .');
  // The pad, the shaker and the woodblock wait for the fifth bar, and the high hand drum for the
  // third, so the section fills up slowly.
  song.accompany(air, bar + 4, 4, 'g3', '0+1+2 - - -');
  song.beat(seeds, bar + 4, 4, 'o.x.o.x.o.x.o.xo');
  song.beat(low, bar, 8, 'x.......o.....o. x.........o.....');
  song.beat(high, bar + 2, 6, '......o.......o. ......o...o.....');
  song.beat(block, bar + 4, 4, '............o..o');
}

/** The flute plays the melody, with hand drums. */
function walk(song: Song, bar: number): void {
  song.chords(bar, 'C | G/B | Am7 | Em7 | F | C/E | Dm7 G | C');
  song.tune(
    whistle,
    bar,
    `g4 c5 d5 e5! - - d5 c5 | d5 - e5 d5 b4 - . . | a4 c5 d5 e5! - - a5 g5 | g5 - e5 d5 b4 - . .
    | a5! - - g5 f5 - e5 f5 | g5 - - e5 c5 - . . | d5 e5 f5 a5! g5 - f5 d5 | c5 - - - - - . .`,
  );
  // The kalimba answers in the last two entries of the second, fourth and sixth bars, exactly
  // where the flute rests. In the eighth it plays over the flute's long final c5. Moving notes of
  // one part means checking the other.
  song.tune(
    thumbs,
    bar,
    `. | . . . . . . g5? b5? | . | . . . . . . e5? g5?
    | . | . . . . . . c5? e5? | . | . . . e5 g5 c6 - -`,
  );
  song.accompany(ripple, bar, 8, 'c4', '0? 2 1 . 0? 2 1 3? | 0? 1 2 . 0? 1 2 .');
  song.accompany(bars, bar, 8, 'g3', '. . 0+1 . . 0+1? . . | . . 0+1 . . . 1+2? .');
  song.accompany(deep, bar, 8, 'e2', 'r - - r? f - . . | r - - . r f? - .');
  song.accompany(air, bar, 8, 'g3', '0+1+2? - - -');
  // Stops one bar early, because the last bar has its own drums below: no slaps, and a fill of the
  // high drum that leads into `hill`.
  groove(song, bar, 7);
  song.beat(low, bar + 7, 1, 'x.....x.x.......');
  song.beat(high, bar + 7, 1, '..o.o.....x.o.xx');
  song.beat(seeds, bar + 7, 1, 'o.x.o.x.o.x.o.x.');
}

/** Long notes of the flute, with short answers of the kalimba. */
function hill(song: Song, bar: number): void {
  song.chords(bar, 'F | G/F | Em7 | Am7 | Dm7 | G | Bb | Gsus4 G');
  song.tune(
    whistle,
    bar,
    `a5 - - - c6! - - a5 | b5 - - g5 - - . . | g5 - - - b5! - - g5 | a5 - - e5 - - . .
    | f5 - - - a5! - - f5 | g5 - - d5 - - . . | f5 - - d5 f5 - g5 - | g5 - - - - - . .`,
  );
  song.tune(
    thumbs,
    bar,
    `. | . . . . . d5 g5 b5 | . | . . . . . c5 e5 a5
    | . | . . . . . b4 d5 g5 | . | . . . . d5 g5 b5 d6?`,
  );
  song.accompany(ripple, bar, 8, 'c4', '0 1 2 3? 2 1 2 3?');
  song.accompany(deep, bar, 8, 'e2', 'r - - - r - f? - | r - - - r? - r -');
  song.accompany(air, bar, 8, 'g3', '0+1+2 - - -');
  song.accompany(bars, bar + 4, 4, 'g3', '0 . 1 . 2 . 1 .');
  // The groove covers six bars. In the seventh just the shaker and the low drum go on, and the
  // high drum returns in the eighth with a fill before `dance`.
  groove(song, bar, 6);
  song.beat(seeds, bar + 6, 2, 'o.x.o.x.o.x.o.x.');
  song.beat(low, bar + 6, 2, 'x.....o.x.......');
  song.beat(high, bar + 7, 1, '........o.o.x.xx');
}

/** A dance with more rhythm. */
function dance(song: Song, bar: number): void {
  song.chords(bar, 'Am7 | F | C | G');
  // The marimba has the melody for two bars and the kalimba for the next two. From then on the
  // marimba accompanies, so its two roles don't overlap.
  song.tune(bars, bar, 'a4! c5 e5 c5 d5 - c5 a4 | c5! - a4 f4 - a4 c5 - | . | .', 0);
  song.tune(thumbs, bar, '. | . | e5! g5 c6 g5 a5 - g5 e5 | d5! - b4 g4 - b4 d5 -');
  song.accompany(bars, bar + 2, 2, 'g3', '0+1 . . 0+1 . . 0+1? .');
  song.accompany(deep, bar, 4, 'e2', 'r . . r? . . f . | r . . r . f? . .');
  song.beat(seeds, bar, 4, 'oox.oox.oox.ooxo');
  song.beat(low, bar, 4, 'X..o..x...x..... X..o..x...x...o.');
  song.beat(high, bar, 4, '..x..x..x.....x. ..x..x..x...x.xx');
  song.beat(slap, bar, 4, '....x.......x...');
  song.beat(block, bar, 4, 'x..x..x.......o. x..x..x...o.o...');
}

/** All instruments play the melody. The last two bars are quiet and lead back to the start. */
function home(song: Song, bar: number): void {
  song.chords(bar, 'C | G/B | Am7 | F | C/E | F | Dm7 | Gsus4 G');
  const tune = `${question} | ${wonder}
    | g4 c5 d5 e5! - - g5 e5 | a5! - g5 f5 - - c5 - | d5 e5 f5 a5! - - g5 f5 | d5 - - - g4 - . .`;
  song.tune(whistle, bar, tune);
  // Flute and kalimba read the same text and stay together when it changes. The copy lowers the
  // gain from 0.5 to 0.2, half of the flute's, so the kalimba just colours the melody. The
  // constant itself stays as it is for the other sections.
  song.tune({ ...thumbs, gain: 0.2 }, bar, tune, 12);
  // A second voice below, mostly in sixths.
  song.tune(
    bars,
    bar,
    `e4 - - g4! - - g4 e4 | g4 - - d4 b3 - . . | c4 - - g4! - - c5 g4 | f4 - - c4 - - . .
    | e4 - - g4! - - c5 g4 | c5 - - a4 - - f4 - | f4 - a4 c5! - - a4 - | g4 - - - b3 - . .`,
  );
  song.accompany(ripple, bar, 6, 'c4', '0? 2 1 . 0? 2 1 3? | 0? 1 2 . 0? 1 2 .');
  // In the last two bars the kalimba strikes four times a bar instead of six or seven. The high
  // drum, the slaps and the marimba's busy rhythm thin out too, which makes room for the quiet
  // start of `morning`.
  song.accompany(ripple, bar + 6, 2, 'c4', '0? - 2? - 1? - 2? -');
  song.accompany(deep, bar, 8, 'e2', 'r - - r? f - . . | r - - . r f? - .');
  song.accompany(air, bar, 8, 'g3', '0+1+2? - - -');
  groove(song, bar, 6);
  song.beat(seeds, bar + 6, 2, 'o.x.o.x.o.x.o.x.');
  song.beat(low, bar + 6, 2, 'x.......o.......');
}

/**
 * The drums shared by `walk`, `hill` and `home`. `bars` leaves out the end of the section, for
 * which each caller writes its own drums: 7 + 1 bars in `walk`, 6 + 2 in the others. A larger
 * number would overlap with those endings. The patterns of the shaker and the slaps last one bar,
 * those of the low and high drums two.
 */
function groove(song: Song, bar: number, bars: number): void {
  song.beat(seeds, bar, bars, 'o.xoo.x.o.xoo.xo');
  song.beat(low, bar, bars, 'X.....o.x.o..... X.....o.x.....o.');
  song.beat(high, bar, bars, '...o..x...o..ox. ...o..x.....o.x.');
  song.beat(slap, bar, bars, '....o.......x...');
}

export default {
  'audio/music/main': {
    loop: true,
    pieces: 16,
    // At four beats a bar, 36 bars at tempo 104 last about 83 seconds, or about 5.2 for each of 16
    // equal pieces. A longer or slower song may need more pieces.
    make: () => mainTheme().finish({ loudness: -22, treble: 6, roomSeconds: 1.3 }),
  },
} satisfies Clips;
