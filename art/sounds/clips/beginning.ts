/** The music of the story at the start of the game. */
import type { Clips } from '../clip';
import { handLow } from '../synth/drums';
import { bass, celesta, flute, kalimba, pad } from '../synth/instruments';
import { type DrumPart, type Part, Song } from '../synth/song';

const air: Part = { name: 'air', play: pad, gain: 0.34, room: 0.5 };
const stars: Part = { name: 'stars', play: celesta, gain: 0.45, room: 0.7 };
const thumbs: Part = { name: 'thumbs', play: kalimba, gain: 0.5, room: 0.5 };
const whistle: Part = { name: 'whistle', play: flute, gain: 0.4, room: 0.6 };
const deep: Part = { name: 'deep', play: bass, gain: 0.4, room: 0.1 };
const heart: DrumPart = { play: handLow, gain: 0.4, room: 0.4 };

export function beginningTheme(): Song {
  // This music doesn't loop. The tail leaves 2.2 seconds after the sixth bar for the last notes to
  // fade.
  const song = new Song({ tempo: 76, bars: 6, tail: 2.2 });
  song.chords(0, 'Fmaj7 | C/E | Dm7 | Am7 | F G | Cadd9');
  song.accompany(air, 0, 4, 'f3', '0+1+2 - - -');
  // The fifth bar has two chords, F and G, so the pad strikes again in its middle. One held chord
  // would keep F sounding under the G.
  song.accompany(air, 4, 1, 'f3', '0+1+2 - 0+1+2 -');
  song.accompany(air, 5, 1, 'g3', '0+1+2+3 - - -');
  song.accompany(deep, 1, 4, 'e2', 'r - - -');
  song.accompany(deep, 5, 1, 'c2', 'r - - -');
  song.tune(
    stars,
    0,
    `. . a5? . c6 . . g5? | . e5? . c6 . . g5 . | . . f5? a5 . . c6? . | . . . . . e6? . c6?
    | . . . . . . . d6? | . g5? c6 d6 e6 . . .`,
  );
  // The first notes of the home base's melody.
  song.tune(thumbs, 1, 'g4 c5 d5 e5! - - d5 c5 | a4 c5 d5 f5! - - e5 d5');
  // Follows the kalimba, whose two bars end here, and carries the melody to the last bar.
  song.tune(whistle, 3, 'a4 c5 d5 e5! - - g5 - | a5! - g5 f5 g5! - b4 d5 | c5 - - - - - . .');
  song.beat(heart, 3, 2, 'x.o.............');
  song.beat(heart, 5, 1, 'X...............');
  return song;
}

export default {
  'audio/music/beginning': {
    pieces: 4,
    // At four beats a bar, six bars at tempo 76 and the tail last about 21.1 seconds, or about 5.3
    // for each of four equal pieces.
    make: () => beginningTheme().finish({ loudness: -18, treble: 4, roomSeconds: 2.6 }),
  },
} satisfies Clips;
