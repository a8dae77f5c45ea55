import { type AudioId, sAudioConfig } from '../../data/audio_config';
import { Component } from '../../engine/component';
import { sGAudio } from '../g_audio';

/** Plays a sound when its node is clicked. */
export class ClickSound extends Component {
  /** Id in the sound table. */
  sound: AudioId | '' = 'buttonClick';

  override onLoad(): void {
    this.node.on('click', this.play, this);
  }

  private play(): void {
    const row = sAudioConfig.getEntry(this.sound);
    if (row) sGAudio.playEffect(row);
  }
}
