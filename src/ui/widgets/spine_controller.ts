/*
 * Registers one event listener on the figure when the component loads. An event with audio becomes
 * a sound at the event's volume; another one is looked up by name, and is ignored if it has no
 * handler.
 */
import { sAudioConfig } from '../../data/audio_config';
import { Component } from '../../engine/component';
import { Figure, type FigureCompleteListener, type FigureEventListener } from '../../engine/figure/figure';
import { sGAudio } from '../g_audio';

/** Handles the events of its node's figure: plays sounds, or calls the handlers that were set with `setEvent`. */
export class SpineController extends Component {
  private eventDic = new Map<string, FigureEventListener>();

  /**
   * A name has one handler, so a second call replaces the first. Handlers are looked up when the
   * event occurs, so they can be set after loading too.
   */
  setEvent(name: string, handler: FigureEventListener): void {
    this.eventDic.set(name, handler);
  }

  clearEvent(name: string): void {
    this.eventDic.delete(name);
  }

  setCompleteListener(listener?: FigureCompleteListener | null): void {
    this.getComponent(Figure)?.setCompleteListener(listener ?? null);
  }

  override onLoad(): void {
    this.getComponent(Figure)?.setEventListener((entry, event) => {
      if (event.audio) sGAudio.playEffect(sAudioConfig.getEntry(event.name), event.volume);
      else this.eventDic.get(event.name)?.(entry, event);
    });
  }
}
