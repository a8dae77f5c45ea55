/*
 * Writes the result of `i18n.t` into the node's Label, or into its RichText if there is no Label.
 * A new key, attaching, enabling and a language change all run the same refresh.
 */
import { Component } from '../../engine/component';
import { Label } from '../../engine/components/label';
import { RichText } from '../../engine/components/rich_text';
import { director } from '../../engine/director';
import { i18n, languageChanged } from '../i18n';

/** Shows the translated text of a key on its node's label. */
export class LocalizedLabel extends Component {
  private key = '';

  get textKey(): string {
    return this.key;
  }
  set textKey(value: string) {
    this.key = value;
    this.refresh();
  }

  override attached(): void {
    this.refresh();
  }

  override onEnable(): void {
    director.on(languageChanged, this.refresh, this);
    // The language may have changed while the component was disabled and not listening.
    this.refresh();
  }

  override onDisable(): void {
    director.off(languageChanged, this.refresh, this);
  }

  private refresh(): void {
    // The key can be set before there is a node; `attached` then catches up. An empty key leaves
    // the text alone.
    if (!this.node || !this.key) return;
    const label = this.node.getComponent(Label) ?? this.node.getComponent(RichText);
    if (label) label.text = i18n.t(this.key);
  }
}
