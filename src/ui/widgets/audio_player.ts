/*
 * Looks up sound ids in the audio table and passes the rows to the methods of `sGAudio`. It keeps
 * no state, and stopping the music needs no id because `sGAudio.stopMusic` takes none.
 */
import { sAudioConfig } from '../../data/audio_config';
import { Component } from '../../engine/component';
import { sGAudio } from '../g_audio';

/** Plays sounds by their ids, for clips and buttons. */
export class AudioPlayer extends Component {
  playEffect(id: string): void {
    sGAudio.playEffect(sAudioConfig.getEntry(id));
  }
  playEffectEnv(id: string): void {
    sGAudio.playEffectEnv(sAudioConfig.getEntry(id));
  }
  stopEffectEnv(id: string): void {
    sGAudio.stopEffectEnv(sAudioConfig.getEntry(id));
  }
  playMusic(id: string): void {
    sGAudio.playMusic(sAudioConfig.getEntry(id));
  }
  stopMusic(): void {
    sGAudio.stopMusic();
  }
}
