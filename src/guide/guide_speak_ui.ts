import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Animation, Button, Label, Widget } from '../engine/components';
import type { Figure } from '../engine/figure/figure';
import type { Node } from '../engine/node';
import { sGViewModel } from '../framework/g_view_model';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { VMUI } from '../ui/vm_ui';
import { type SpeechPlace, usualPlace } from './speech_place';

/** Letters per second. */
const textVisibleSpeed = 15;
/** After a touch, the text appears faster by this factor. */
const fastTextFactor = 10;
/** Space above and below the text. The hint is below the text. */
const margins = { top: 28, bottom: 58 };
/** Minimum height of the panel, so that the guide character fits. */
const minHeight = 172;
/** Maximum number of letters in a line. */
const maxLineLength = 14;

/**
 * The speech panel of the guide character. The text appears letter by letter. A touch makes it faster, and a touch
 * after the last letter calls the callback.
 */
export class GuideSpeakUI extends Component {
  animation!: Animation;
  /** Has the size for the complete text from the start. */
  nodeSpeakContent!: Node;
  labelSpeakContent!: Label;
  skeleton!: Figure;
  /** Covers the screen. */
  buttonClick!: Button;
  nodePressTip!: Node;
  place!: Widget;
  /** Path of the character's figure. */
  figure = '';
  private _text = '';
  private _finishCallback?: () => void;
  private _showTime = 0;
  private _isEntered = false;
  private _canClick = false;
  private _textVisibleSpeedScale = 1;
  private _goal = usualPlace('');
  private _distance = 0;

  private get _speakDuration(): number {
    return this._text.length / textVisibleSpeed;
  }

  /** Height of the panel with the current text. */
  get height(): number {
    return this.nodeSpeakContent.height;
  }

  /** Moves the panel. It glides if it is already open at the same edge of the screen. */
  standAt(place: SpeechPlace): void {
    const isNear = this._isEntered && place.edge === this._goal.edge;
    this._goal = place;
    if (!isNear) this.moveTo(place.distance);
  }

  /** If the panel is already open, the text starts immediately. */
  show(text: string, finished: () => void): void {
    this._text = breakAtPause(text);
    this._finishCallback = finished;
    this.reset();
    if (this._isEntered) this.skeleton.setAnimation(1, 'speak', true);
  }

  override onLoad(): void {
    this.buttonClick.node.on('click', this.touched, this);
    this.nodePressTip.active = false;
  }

  override onEnable(): void {
    this.reset();
    sGViewModel.findModule(VMUI)?.closeTip();
    sGNode.setSpine(this.skeleton, this.figure, undefined, undefined, () => this.greet(), this);
    this.animation.node.once('finished', this.entered, this);
    this.animation.play('guide_dialog_box_anim');
  }

  override onDisable(): void {
    this._isEntered = false;
    this.animation.node.targetOff(this);
    sGNode.targetOff(this);
  }

  override update(dt: number): void {
    const way = this._goal.distance - this._distance;
    if (way)
      this.moveTo(Math.abs(way) < 1 ? this._goal.distance : this._distance + way * Math.min(1, dt * 14));
    if (!this._isEntered || this._canClick) return;
    this._showTime += dt * this._textVisibleSpeedScale;
    if (this._showTime < this._speakDuration) {
      this.labelSpeakContent.text = this._text.slice(0, Math.floor(textVisibleSpeed * this._showTime));
      return;
    }
    this._canClick = true;
    this.nodePressTip.active = true;
    this.skeleton.clearTrack(1);
    this.labelSpeakContent.text = this._text;
  }

  private moveTo(distance: number): void {
    this._distance = distance;
    this.place.top = this._goal.edge === 'top' ? distance : undefined;
    this.place.bottom = this._goal.edge === 'bottom' ? distance : undefined;
    if (this.enabledInHierarchy) this.place.updateAlignment();
  }

  private greet(): void {
    this.skeleton.setAnimation(0, 'enter');
    this.skeleton.addAnimation(0, 'idle', true);
    if (this._isEntered && !this._canClick) this.skeleton.setAnimation(1, 'speak', true);
  }

  private entered(): void {
    this._isEntered = true;
    this.skeleton.setAnimation(1, 'speak', true);
  }

  private reset(): void {
    const { labelSpeakContent: label } = this;
    label.text = this._text;
    const height = Math.max(minHeight, label.node.height + margins.top + margins.bottom);
    for (const node of [this.nodeSpeakContent, this.place.node]) node.setSize(node.width, height);
    label.node.y = height / 2 - margins.top;
    label.text = '';
    this._showTime = 0;
    this._canClick = false;
    this._textVisibleSpeedScale = 1;
    this.nodePressTip.active = false;
  }

  private touched(): void {
    sGAudio.playEffect(sAudioConfig.config.buttonClick);
    if (this._canClick) this._finishCallback?.();
    else this._textVisibleSpeedScale = fastTextFactor;
  }
}

/** Breaks a long text after the punctuation mark nearest to its middle, if both lines are then short enough. */
function breakAtPause(text: string): string {
  if (text.length <= maxLineLength) return text;
  const middle = text.length / 2;
  const pauses = [...text.matchAll(/[，。！？：…]+/g)]
    .map((pause) => pause.index + pause[0].length)
    .filter((end) => end <= maxLineLength && text.length - end <= maxLineLength && end < text.length)
    .sort((a, b) => Math.abs(a - middle) - Math.abs(b - middle));
  return pauses.length ? `${text.slice(0, pauses[0])}\n${text.slice(pauses[0])}` : text;
}
