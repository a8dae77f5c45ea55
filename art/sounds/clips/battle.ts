/** The music of battles. */
import type { Clips } from '../clip';
import { clap, handHigh, handSlap, shaker, tom, warDrum, woodblock } from '../synth/drums';
import { bass, flute, horn, marimba, pad } from '../synth/instruments';
import { type DrumPart, type Part, Song } from '../synth/song';

const call: Part = { name: 'call', play: horn, gain: 0.6, room: 0.32 };
const second: Part = { name: 'second', play: horn, gain: 0.38, room: 0.35 };
const bars: Part = { name: 'bars', play: marimba, gain: 0.38, room: 0.16 };
const fife: Part = { name: 'fife', play: flute, gain: 0.28, room: 0.35 };
const deep: Part = { name: 'deep', play: bass, gain: 0.5, room: 0.03 };
const air: Part = { name: 'air', play: pad, gain: 0.22, room: 0.3 };

const war: DrumPart = { play: warDrum, gain: 0.6, room: 0.14 };
const toms: DrumPart = { play: tom, gain: 0.48, room: 0.14 };
const high: DrumPart = { play: handHigh, gain: 0.62, room: 0.14 };
const slap: DrumPart = { play: handSlap, gain: 0.6, room: 0.14 };
const hands: DrumPart = { play: clap, gain: 0.62, room: 0.24 };
const seeds: DrumPart = { play: shaker, gain: 0.4, room: 0.05 };
const block: DrumPart = { play: woodblock, gain: 0.24, room: 0.2 };

/**
 * Four bars of eight entries. `march` and `charge` each add four bars of their own to match their
 * eight bars of chords, so a bar added here would push both melodies past their sections.
 */
const courage = 'a4! - e5 - - d5 c5 d5 | c5 - a4 - - . a4 b4 | c5! - g5 - - e5 d5 e5 | d5 - b4 - - . . .';

export function battleTheme(): Song {
  // The sections fill the 40 bars without a gap: 4 + 8 + 8 + 8 + 4 + 8. Each start below is the
  // sum of the lengths before it, so a longer section moves all later ones and needs a larger
  // `bars`. The closing `charge` ends on Am, the chord on which `gather` starts again.
  const song = new Song({ tempo: 132, bars: 40, loop: true });
  gather(song, 0);
  march(song, 4);
  charge(song, 12);
  glory(song, 20);
  duel(song, 28);
  charge(song, 32);
  return song;
}

/** Intro with drums. */
function gather(song: Song, bar: number): void {
  song.chords(bar, 'Am | Am | F | G');
  song.accompany(deep, bar, 4, 'e2', 'r . r r . r f? .');
  // The marimba and the claps wait for the third bar, so the intro grows.
  song.accompany(bars, bar + 2, 2, 'a3', '0 2 1 2 0 2 1 2');
  song.accompany(air, bar, 4, 'g3', '0+1+2 - - -');
  song.beat(war, bar, 4, 'X.......x.....x. X.......x...x.x.');
  song.beat(toms, bar, 4, '......o...x.x... ......o.o.x.x.xx');
  song.beat(seeds, bar, 4, 'o.x.o.x.o.x.o.x.');
  song.beat(hands, bar + 2, 2, '....x.......x...');
}

/** The main melody, played by the horn. */
function march(song: Song, bar: number): void {
  song.chords(bar, 'Am | F | C | G | Am | F | G | Am');
  song.tune(
    call,
    bar,
    `${courage} | a4! - e5 - - d5 c5 d5 | f5! - e5 c5 - - a4 c5 | d5 - e5 - d5 - b4 - | a4! - - - - . . .`,
  );
  // Twice, the marimba accompanies three bars and plays a run in the fourth. The accompaniment
  // below leaves out the bars of the runs because the same part plays both.
  song.tune(bars, bar, '. | . | . | . . . g5 b5 g5 d5 b4 | . | . | . | . . . a4 c5 e5 a5 e5');
  song.accompany(bars, bar, 3, 'a3', '0 . 2 1 . 2 0 .');
  song.accompany(bars, bar + 4, 3, 'a3', '0 . 2 1 . 2 0 .');
  drive(song, bar, 8);
}

/** The melody with all instruments. */
function charge(song: Song, bar: number): void {
  song.chords(bar, 'Am | F | C | G | Dm | F | G | Am');
  song.tune(
    call,
    bar,
    `${courage} | d5! - a5 - - g5 f5 e5 | f5 - e5 c5 - - a4 c5 | d5! - e5 - g5 - d5 - | e5! - - c5 a4 - . .`,
  );
  song.tune(
    second,
    bar,
    `a4 - - - c5 - - - | a4 - f4 - - . . . | g4 - c5 - - - g4 - | g4 - d4 - - . . .
    | f4 - - - a4 - - - | a4 - - - f4 - - - | g4 - - - b4 - g4 - | a4 - - - e4 - . .`,
  );
  // A lone `.` is a whole silent bar. The fife adds runs at the end of the second and fourth bars
  // and holds long notes above the horn in the last three.
  song.tune(
    fife,
    bar,
    `. | . . . . . c5 f5 a5 | . | . . . . . d5 g5 b5 | . | a5 - - - c6 - a5 - | b5 - - - d6 - b5 - | c6! - a5 - e5 - . .`,
  );
  song.accompany(bars, bar, 8, 'a3', '0 2 1 2 0 2 1 2');
  song.accompany(air, bar, 8, 'g3', '0+1+2 - - -');
  drive(song, bar, 8);
  song.beat(block, bar, 8, 'x..x..x...x.x...');
}

/** A bright part in C major. The fife plays the melody, and the horn takes over in the fifth bar. */
function glory(song: Song, bar: number): void {
  song.chords(bar, 'C | G/B | Am | Em | F | C/E | Dm | Gsus4 G');
  const sun = 'c5! - g5 - - e5 d5 e5 | d5 - - b4 g4 - . . | a4! - e5 - - c5 b4 c5 | b4 - - g4 e4 - . .';
  // A copy of the fife with more gain, for the melody. The constant keeps its 0.28, which the fife
  // uses again below when it moves behind the horn.
  song.tune({ ...fife, gain: 0.42 }, bar, sun);
  song.tune(bars, bar, sun, 12);
  song.tune(second, bar, '. | . . . . . g4 b4 d5 | . | . . . . . e4 g4 b4');
  song.tune(
    call,
    bar + 4,
    'f4! - c5 - - a4 g4 a4 | g4 - c5 - e5 - - - | f5! - - e5 d5 - e5 f5 | g5! - - - d5 - . .',
  );
  song.tune(fife, bar + 4, 'a5 - - - c6 - - - | g5 - - - c6 - - - | a5 - - - - - - - | g5 - - - b5 - . .');
  song.accompany(bars, bar, 8, 'g3', '0+1 . . 0+1 . . 0+1 . | 0+1 . . 0+1 . 1+2 . .');
  song.accompany(air, bar, 8, 'g3', '0+1+2 - - -');
  song.accompany(deep, bar, 8, 'e2', 'r - . r . . r . | r - . r f . r .');
  song.beat(war, bar, 8, 'X.....x...x.....');
  song.beat(hands, bar, 8, '....x.......x...');
  song.beat(seeds, bar, 8, 'o.x.o.x.o.x.o.xo');
  song.beat(high, bar, 8, '..o..o..x..o..o. ..o..o..x..ox.xx');
}

/** A drum solo. */
function duel(song: Song, bar: number): void {
  song.chords(bar, 'Am | Am | F | G');
  song.tune(
    bars,
    bar,
    'a4! . e4 a4 . c5 a4 . | . . . . . . e4 g4 | a4! . f4 a4 . c5 a4 . | b4! . g4 b4 d5 . g5 .',
  );
  song.accompany(deep, bar, 4, 'e2', 'r . . r . . r . | r . r . r f r .');
  // Sixteen characters make one bar, and the drums take turns in it: counted from 0, the war drum
  // has steps 0, 3 and 6 of the first bar, the clap step 8, and the toms steps 10 to 14.
  song.beat(war, bar, 4, 'X..x..X......... X...............');
  song.beat(toms, bar, 4, '..........x.xxx. ..x.xx..x.xx....');
  song.beat(slap, bar, 4, '................ ....x..x..x.x.xx');
  song.beat(hands, bar, 4, '........X....... ............X...');
  song.beat(seeds, bar, 4, 'o.x.o.x.o.x.o.x.');
}

/**
 * Bass and drums shared by `march` and `charge`. The patterns of the war drum and the toms span
 * two bars, and the toms are busiest at the end of the second, so an even number of bars closes
 * with that fill.
 */
function drive(song: Song, bar: number, bars: number): void {
  song.accompany(deep, bar, bars, 'e2', 'r . r r . r f? r');
  song.beat(war, bar, bars, 'X.....x.x....... X.....x.x...x...');
  song.beat(toms, bar, bars, '...o..........x. ...o......x.x.xx');
  song.beat(hands, bar, bars, '....x.......x...');
  song.beat(seeds, bar, bars, 'oox.oox.oox.oox.');
  song.beat(high, bar, bars, '..o..o....o..o..');
}

export default {
  'audio/music/battle': {
    loop: true,
    pieces: 14,
    // At four beats a bar, 40 bars at tempo 132 last about 72.7 seconds, which is about 5.2
    // seconds for each of 14 equal pieces. More bars or a slower tempo can need more pieces to
    // stay within 6 seconds.
    make: () => battleTheme().finish({ loudness: -22, treble: 4, roomSeconds: 1, ratio: 1.8 }),
  },
} satisfies Clips;
