import { Component } from '../../engine/component';
import { Figure } from '../../engine/figure/figure';
import type { FigureData } from '../../engine/figure/figure_data';
import { sGLog } from '../../framework/g_log';
import { wear } from '../../ui/widgets/change_cloth';

/** The bone or slot of a figure that belongs to a part of a skin. */
export interface SkinPartRow {
  bone?: string;
  slot?: string;
}

export interface SkinPartConfig {
  getEntry(partID: string | number): SkinPartRow[] | undefined;
}

/** Combines parts of several skins on one figure. */
export class SpineSkinPartPlayer extends Component {
  private skeleton: Figure | null = null;
  private config: SkinPartConfig | null = null;
  /** Picture indexes by part id and joint index. */
  private parts = new Map<string | number, Map<number, number[]>>();
  private data: FigureData | null = null;
  private isDirty = false;

  setSkinConfig(config: SkinPartConfig): void {
    this.config = config;
  }

  /** Takes the part `partID` from the skin `skinName`. */
  setSkinPart(partID: string | number, skinName: string): void {
    const data = this.data ?? this.skeleton?.data;
    if (!data || !this.config) return;
    this.isDirty = true;
    const rows = this.config.getEntry(partID);
    if (!rows) {
      sGLog.error('partID is not exist. ', partID);
      return;
    }
    const looks = new Map<number, number[]>();
    for (const { slot, bone } of rows) {
      const joint = data.parts.findIndex(({ name }) => name === (slot ?? bone));
      const worn = data.skins[skinName]?.[joint];
      if (worn) looks.set(joint, worn);
    }
    this.parts.set(partID, looks);
  }

  override onEnable(): void {
    this.skeleton = this.getComponent(Figure);
    this.isDirty = this.parts.size > 0;
  }

  override update(): void {
    if (!this.isDirty) return;
    this.isDirty = false;
    this.data ??= this.skeleton?.data ?? null;
    if (!this.data) return;
    const skin = Object.values(this.data.skins)[0].slice();
    for (const looks of this.parts.values()) for (const [joint, worn] of looks) skin[joint] = worn;
    wear(this.skeleton!, this.data, 'custom', skin);
  }
}
