/*
 * Keeps a text component in step with values in `VMData`. On load it finds the component and saves
 * the template, on enable it shows the current values and binds their paths, and on disable it
 * unbinds them. While bound, `valueChanged` updates the text.
 */
import { Component } from '../engine/component';
import { EditBox } from '../engine/components/edit_box';
import { Label } from '../engine/components/label';
import { RichText } from '../engine/components/rich_text';
import { sGLog } from '../framework/g_log';
import { sGViewModel } from '../framework/g_view_model';
import { VMData } from '../framework/vm_data';

/**
 * Shows a bound value in the text component of its node, or several values in a template such as "HP {{0}}/{{1}}". The
 * numbers are indexes in `watchPathArr`.
 */
export class VMDataLabel extends Component {
  templateMode = false;
  /** Path of the value if `templateMode` is false. */
  watchPath = '';
  /** Paths of the values if `templateMode` is true. */
  watchPathArr: string[] = [];

  private text?: Label | RichText | EditBox;
  /**
   * Saved once on load, because `show` overwrites the text and its placeholders with values.
   */
  private templateOriginText = '';
  /**
   * Last known values, in the order of `watchPathArr`, so that one change can refill the whole
   * template.
   */
  private templateValueArr: unknown[] = [];

  override onLoad(): void {
    this.text =
      this.getComponent(Label) ?? this.getComponent(RichText) ?? this.getComponent(EditBox) ?? undefined;
    if (!this.text) sGLog.error('没有挂载任何label组件');
    else if (this.templateMode) this.templateOriginText = this.text.text;
  }

  override onEnable(): void {
    const data = sGViewModel.getModule(VMData);
    if (this.templateMode) {
      // A missing value appears as "?" in a template. Without a template it appears as empty text.
      this.templateValueArr = this.watchPathArr.map((path) => data.getValue(path, '?') ?? '?');
      this.show(this.filledTemplate());
    } else {
      this.show(data.getValue(this.watchPath));
    }
    for (const path of this.paths) data.bindPath(path, this.valueChanged, this);
  }

  override onDisable(): void {
    const data = sGViewModel.getModule(VMData);
    for (const path of this.paths) data.unbindPath(path, this.valueChanged, this);
  }

  private get paths(): string[] {
    // An empty `watchPath` is dropped, so nothing is bound for it.
    return this.templateMode ? this.watchPathArr : [this.watchPath].filter(Boolean);
  }

  private valueChanged(value: unknown, _old: unknown, path: string[]): void {
    if (!this.templateMode) {
      this.show(value);
      return;
    }
    // The changed path arrives in parts: ['player', 'hp'] matches the watched path "player.hp". A
    // change of any path that isn't watched is ignored.
    const index = this.watchPathArr.findIndex((watched) => watched.trim() === path.join('.'));
    if (index < 0) return;
    this.templateValueArr[index] = value;
    this.show(this.filledTemplate());
  }

  /**
   * In "HP {{0}}/{{1}}" the values 5 and 10 give "HP 5/10". A placeholder that doesn't start with
   * a number uses index 0. A template without placeholders gives an empty text.
   */
  private filledTemplate(): string {
    let found = false;
    const text = this.templateOriginText.replace(/\{\{(.+?)\}\}/g, (_, inside: string) => {
      found = true;
      return String(this.templateValueArr[Number.parseInt(inside, 10) || 0]);
    });
    return found ? text : '';
  }

  private show(value: unknown): void {
    if (this.text) this.text.text = String(value ?? '');
  }
}
