import { Component } from '../component';
import { host, type TextInput, type TextInputSession } from '../host';
import type { TouchEvent } from '../touch';
import type { Label } from './label';

/**
 * A text field. Emits "editing-began", "text-changed", "editing-return" and "editing-ended" on its node, with this component as
 * argument.
 */
export class EditBox extends Component {
  textLabel: Label | null = null;
  /** Shown while the text is empty. */
  placeholderLabel: Label | null = null;
  /** Number of characters. -1 means no limit. */
  maxLength = -1;
  kind: TextInput['kind'] = 'text';
  multiline = false;
  /** Opens for typing when it appears. Not on a phone, where the keyboard would cover the dialog. */
  autofocus = false;
  private content = '';
  private session: TextInputSession | null = null;

  get text(): string {
    return this.content;
  }
  set text(value: string) {
    this.content = this.cut(value);
    this.showText();
  }

  get isEditing(): boolean {
    return this.session !== null;
  }

  override onLoad(): void {
    this.showText();
    this.node.on('touch-start', stop, this);
    this.node.on('touch-end', this.touched, this);
  }

  override start(): void {
    if (this.autofocus && host.hasMouse) this.focus();
  }

  override onDisable(): void {
    this.blur();
  }

  /** Opens the field for typing. */
  focus(): void {
    if (this.session || !this.live) return;
    const label = this.textLabel;
    let open = true;
    const session = host.editText({
      text: this.content,
      maxLength: this.maxLength,
      multiline: this.multiline,
      kind: this.kind,
      placeholder: this.placeholderLabel?.text ?? '',
      fontSize: label?.fontSize ?? 28,
      color: label?.node.color ?? 0,
      align: label?.align ?? 'left',
      area: () => {
        // The host's text field is exactly at the place of the label.
        const box = (label?.node.width ? label.node : this.node).getBoundingBoxToWorld();
        return { min: { x: box.x, y: box.y }, max: { x: box.x + box.width, y: box.y + box.height } };
      },
      changed: (text) => {
        const next = this.cut(text);
        if (next === this.content) return;
        this.text = next;
        this.node.emit('text-changed', this);
      },
      submitted: () => this.node.emit('editing-return', this),
      closed: () => {
        if (!open) return;
        open = false;
        this.session = null;
        this.showText();
        this.node.emit('editing-ended', this);
      },
    });
    if (open) this.session = session;
    this.showText();
    this.node.emit('editing-began', this);
  }

  blur(): void {
    this.session?.close();
  }

  private touched(event: TouchEvent): void {
    event.stop();
    if (this.node.hits(event.position)) this.focus();
  }

  private cut(text: string): string {
    return this.maxLength < 0 ? text : [...text].slice(0, this.maxLength).join('');
  }

  private showText(): void {
    if (this.textLabel) {
      this.textLabel.text = this.kind === 'password' ? '●'.repeat([...this.content].length) : this.content;
      // During typing, the host's text field shows the text.
      if (this.textLabel.node) this.textLabel.node.active = !this.session;
    }
    if (this.placeholderLabel?.node) this.placeholderLabel.node.active = !this.content && !this.session;
  }
}

function stop(event: TouchEvent): void {
  event.stop();
}
