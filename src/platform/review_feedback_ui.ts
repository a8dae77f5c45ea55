import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { EditBox } from '../engine/components/edit_box';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';

/** Lets the player say what could be better. Nobody receives the text yet. */
export class ReviewFeedbackUI extends Component {
  contentEditBox!: EditBox;

  onClickConfirmButton(): void {
    sGAudio.playEffect(sAudioConfig.config.buttonClick);
    sGNode.destoryNode(this.node);
  }
}
