/*
 * Shows text messages in a scrolling list and lets other code write to it through `director`
 * events. While the component is enabled, those events reach its methods, and an event sent on
 * enabling hands out the instance for direct calls. Each message travels as the data of a list
 * cell, and the component on the cell writes it into a label when it is enabled.
 */
import { Component } from '../../engine/component';
import { Label } from '../../engine/components/label';
import { director } from '../../engine/director';
import { event } from '../../engine/event';
import type { FastScrollView } from '../../ui/widgets/fast_scroll_view';
import { FastScrollViewCell } from '../../ui/widgets/fast_scroll_view_cell';

export const sLogScrollViewEvent = {
  log: event<[message: string]>('sLogScrollViewEvent_log'),
  clearLog: event('sLogScrollViewEvent_clearLog'),
  logScrollViewEnable: event<[log: LogScrollview]>('sLogScrollViewEvent_logScrollViewEnable'),
} as const;

/** A log on the screen. It scrolls to the newest message. */
export class LogScrollview extends Component {
  fastScrollview!: FastScrollView;

  log(message: string): void {
    this.fastScrollview.pushCell({ message });
    this.fastScrollview.scrollToBottom();
  }

  clearLog(): void {
    this.fastScrollview.clear(true);
    this.fastScrollview.initPosition();
  }

  /** The list shows the messages after its next `initPosition`. */
  refresh(messages: string[]): void {
    this.fastScrollview.reset();
    for (const message of messages) this.fastScrollview.pushCell({ message });
  }

  override onEnable(): void {
    director.on(sLogScrollViewEvent.log, this.log, this);
    director.on(sLogScrollViewEvent.clearLog, this.clearLog, this);
    // Sent after both subscriptions, so a listener can emit log events at once. It also comes
    // before `initPosition`, which then shows what a listener passed to `refresh`.
    director.emit(sLogScrollViewEvent.logScrollViewEnable, this);
    this.fastScrollview.initPosition();
    this.fastScrollview.scrollToBottom();
  }

  override onDisable(): void {
    director.targetOff(this);
  }
}

/** A message in the log. */
export class LogCell extends Component {
  override onEnable(): void {
    const cell = this.getComponent(FastScrollViewCell<{ message: string }>);
    const label = this.node.getComponentInChildren(Label);
    if (cell && label) label.text = cell.data.message;
  }
}
