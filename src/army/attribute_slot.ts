import type { AttributeRow } from '../data/attribute_row';

/** How a bonus is combined with the other bonuses of an attribute. */
export enum eAttributePos {
  /** Summed into the base. */
  init = 0,
  add = 1,
  /** Summed into a percentage that starts at 100. */
  percentAdd = 2,
  mul = 3,
  div = 4,
  /** Summed and added after all scaling. */
  extend = 5,
}

export type AttributePos = eAttributePos | keyof typeof eAttributePos;
/** An attribute, by its id or its row. */
export type AttributeRef = string | AttributeRow;

const isFactor = (pos: eAttributePos): boolean => pos === eAttributePos.mul || pos === eAttributePos.div;

/** The bonuses of one slot for one attribute. */
export class AttributeEffectData {
  /** A value of 0 is treated like a missing one. */
  readonly posValues = new Map<eAttributePos, number>();
  /** Key: id of another attribute. Value: percentage of its total that is added to this attribute. */
  readonly convertPercentDic = new Map<string, number>();

  constructor(readonly attributeEntry: AttributeRow) {}
}

/** The part of `AttributeSystem` that its slots use. */
export interface SlotSystem {
  getAttributeEntry(attribute: AttributeRef): AttributeRow | undefined;
  getPosFromString(pos: AttributePos): eAttributePos;
  /** Marks the attribute's cached value as outdated. */
  attributeChanged(id: string): void;
  addDependant(source: string, dependant: string): void;
}

/** The bonuses of one source, such as a building. To remove a bonus, add it again with the opposite sign. */
export class AttributeSlot {
  readonly attributeEffectDataDic = new Map<string, AttributeEffectData>();

  constructor(
    private readonly system: SlotSystem,
    private readonly notifies = true,
  ) {}

  setPosValue(attribute: AttributeRef, pos: AttributePos, value: number): void {
    const data = this.getData(attribute);
    if (!data) return;
    data.posValues.set(this.system.getPosFromString(pos), value);
    this.changed(data);
  }

  /** `mul` and `div` values are multiplied, and a negative one divides. All other values are added. */
  addPosValue(attribute: AttributeRef, pos: AttributePos, value: number): void {
    const data = this.getData(attribute);
    if (!data) return;
    const position = this.system.getPosFromString(pos);
    const stored = data.posValues.get(position);
    let next: number;
    if (!isFactor(position)) next = (stored || 0) + value;
    else if (value < 0) next = (stored || 1) / -value;
    else next = (stored || 1) * value;
    data.posValues.set(position, next);
    this.changed(data);
  }

  getPosValue(attribute: AttributeRef, pos: AttributePos): number {
    const position = this.system.getPosFromString(pos);
    const entry = this.system.getAttributeEntry(attribute);
    const stored = entry && this.attributeEffectDataDic.get(entry.id)?.posValues.get(position);
    return stored || (isFactor(position) ? 1 : 0);
  }

  clear(): void {
    const held = [...this.attributeEffectDataDic.values()];
    this.attributeEffectDataDic.clear();
    for (const data of held) this.changed(data);
  }

  addConvertPercent(attribute: AttributeRef, source: AttributeRef, percent: number): void {
    this.setConvertPercent(attribute, source, this.getConvertPercent(attribute, source) + percent);
  }

  setConvertPercent(attribute: AttributeRef, source: AttributeRef, percent: number): void {
    const data = this.getData(attribute);
    const from = this.system.getAttributeEntry(source);
    if (!data || !from) return;
    data.convertPercentDic.set(from.id, percent);
    this.system.addDependant(from.id, data.attributeEntry.id);
    this.changed(data);
  }

  getConvertPercent(attribute: AttributeRef, source: AttributeRef): number {
    const entry = this.system.getAttributeEntry(attribute);
    const from = this.system.getAttributeEntry(source);
    if (!entry || !from) return 0;
    return this.attributeEffectDataDic.get(entry.id)?.convertPercentDic.get(from.id) ?? 0;
  }

  /** Adds all bonuses that another slot has for one attribute. */
  addAttributeEffectData(other: AttributeEffectData): void {
    for (const [pos, value] of other.posValues) this.addPosValue(other.attributeEntry, pos, value);
    for (const [source, percent] of other.convertPercentDic) {
      this.addConvertPercent(other.attributeEntry, source, percent);
    }
  }

  private getData(attribute: AttributeRef): AttributeEffectData | undefined {
    const entry = this.system.getAttributeEntry(attribute);
    if (!entry) return undefined;
    let data = this.attributeEffectDataDic.get(entry.id);
    if (!data) {
      data = new AttributeEffectData(entry);
      this.attributeEffectDataDic.set(entry.id, data);
    }
    return data;
  }

  private changed(data: AttributeEffectData): void {
    if (this.notifies) this.system.attributeChanged(data.attributeEntry.id);
  }
}
