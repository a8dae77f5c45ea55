import type { AttributeRow } from '../data/attribute_row';

/** How a contribution combines with the others. */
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

/** What one slot holds for one attribute. */
export class AttributeEffectData {
  /** A stored 0 counts as nothing stored. */
  readonly posValues = new Map<eAttributePos, number>();
  /** Percent of another attribute's total that this one receives, by the other's id. */
  readonly convertPercentDic = new Map<string, number>();

  constructor(readonly attributeEntry: AttributeRow) {}
}

/** What a slot asks of the system that holds it. */
export interface SlotSystem {
  getAttributeEntry(attribute: AttributeRef): AttributeRow | undefined;
  getPosFromString(pos: AttributePos): eAttributePos;
  /** The attribute must be composed anew. */
  attributeChanged(id: string): void;
  addDependant(source: string, dependant: string): void;
}

/** One source of bonuses within a system. To take a bonus out, add it again with the opposite sign. */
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

  /** Factors multiply, and a negative factor divides; everything else is summed. */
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

  /** Adds everything that another slot holds for one attribute. */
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
