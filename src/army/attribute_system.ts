import type { AttributeRow, AttributeTable } from '../data/attribute_row';
import { sGLog } from '../framework/g_log';
import {
  type AttributeEffectData,
  type AttributePos,
  type AttributeRef,
  AttributeSlot,
  eAttributePos,
  type SlotSystem,
} from './attribute_slot';

/** The parts of an attribute's value. */
export enum eAttributeValueType {
  init = 0,
  add = 1,
  /** Percentage by which the base is multiplied. 100 without bonuses. */
  percent = 2,
  extend = 3,
  total = 4,
  max = 5,
}

export type FormulaCallback = (
  attribute: AttributeRow,
  result: AttributeSlot,
  totals: Map<string, number>,
) => void;

/** A bonus that is computed from other attributes. */
export class AttributeFormula {
  readonly depends: string[] = [];
  callback?: FormulaCallback;

  constructor(
    private readonly system: AttributeSystem,
    readonly attribute: AttributeRow,
  ) {}

  addDepend(attribute: AttributeRef): void {
    const entry = this.system.getAttributeEntry(attribute);
    if (!entry) return;
    this.depends.push(entry.id);
    this.system.addDependant(entry.id, this.attribute.id);
  }

  setFormula(callback: FormulaCallback): void {
    this.callback = callback;
    this.system.attributeChanged(this.attribute.id);
  }
}

/** The slot with the initial values of the table. */
const configSlot = 'configInit';

/**
 * The attributes of one owner, such as the player or a soldier. Every source of bonuses has its own slot. A value is
 * computed from all slots when it is read, and cached until something that it depends on changes.
 */
export class AttributeSystem implements SlotSystem {
  /** Increases when a value becomes outdated. Code that caches values compares it to know when to read them again. */
  revision = 0;
  private table!: AttributeTable;
  private slots = new Map<string, AttributeSlot>();
  /** Computed values of each attribute, in the order of `eAttributeValueType`. */
  private cache = new Map<string, number[]>();
  private dirty = new Set<string>();
  /** Key: an attribute's id. Value: the attributes that are computed from it. */
  private dependants = new Map<string, Set<string>>();
  private formulas = new Map<string, AttributeFormula>();
  private onChange?: (id: string) => void;

  init(table: AttributeTable, onChange?: (id: string) => void): void {
    this.table = table;
    this.loadInitialValues((row) => row.init);
    this.onChange = onChange;
  }

  getSlot(name: string): AttributeSlot {
    let slot = this.slots.get(name);
    if (!slot) {
      slot = new AttributeSlot(this);
      this.slots.set(name, slot);
    }
    return slot;
  }

  forEachSlot(callback?: (name: string, slot: AttributeSlot) => void): void {
    if (callback) for (const [name, slot] of this.slots) callback(name, slot);
  }

  getValue(attribute: AttributeRef, type = eAttributeValueType.total): number {
    // Fast path, because battles read values many times in every frame.
    const known = this.cache.get(typeof attribute === 'string' ? attribute : attribute.id);
    if (known) return known[type] ?? 0;
    const entry = this.getAttributeEntry(attribute);
    if (!entry) return 0;
    this.dirty.delete(entry.id);
    const values = this.compose(entry);
    this.cache.set(entry.id, values);
    return values[type] ?? 0;
  }

  /** An independent copy with the same bonuses. Its initial values are those of the table, not those of `fromArray`. */
  clone(): AttributeSystem {
    const copy = new AttributeSystem();
    copy.formulas = this.formulas;
    for (const [source, ids] of this.dependants) copy.dependants.set(source, new Set(ids));
    copy.init(this.table);
    for (const [name, slot] of this.slots) {
      if (name === configSlot) continue;
      const target = copy.getSlot(name);
      for (const data of slot.attributeEffectDataDic.values()) target.addAttributeEffectData(data);
    }
    return copy;
  }

  /** All attributes whose total is above 0. */
  toArray(): { key: string; value: number }[] {
    return Object.keys(this.table.config)
      .map((key) => ({ key, value: this.getValue(key) }))
      .filter(({ value }) => value > Number.EPSILON);
  }

  /** Replaces the initial values by those of the list. */
  fromArray(list?: ({ key: string; value: number } | null | undefined)[] | null): void {
    const slot = this.getSlot(configSlot);
    slot.clear();
    for (const each of list ?? []) {
      if (each && this.table.getEntry(each.key)) slot.setPosValue(each.key, eAttributePos.init, each.value);
    }
  }

  toDic(): Record<string, number> {
    return Object.fromEntries(this.toArray().map(({ key, value }) => [key, value]));
  }

  fromDic(values: Record<string, number>): void {
    this.getSlot(configSlot).clear();
    this.loadInitialValues((row) => values[row.id]);
  }

  getInitFormula(attribute: AttributeRef): AttributeFormula | undefined {
    const entry = this.getAttributeEntry(attribute);
    if (!entry) return undefined;
    let formula = this.formulas.get(entry.id);
    if (!formula) {
      formula = new AttributeFormula(this, entry);
      this.formulas.set(entry.id, formula);
    }
    return formula;
  }

  getPosFromString(pos: AttributePos): eAttributePos {
    return typeof pos === 'string' ? eAttributePos[pos] : pos;
  }

  getAttributeEntry(attribute: AttributeRef): AttributeRow | undefined {
    if (typeof attribute !== 'string') return attribute;
    const entry = this.table.getEntry(attribute);
    if (!entry) sGLog.error(`attribute ${attribute} read name failed`);
    return entry;
  }

  attributeChanged(id: string): void {
    if (this.dirty.has(id)) return;
    this.dirty.add(id);
    this.cache.delete(id);
    this.revision++;
    for (const dependant of this.dependants.get(id) ?? []) this.attributeChanged(dependant);
    this.onChange?.(id);
  }

  addDependant(source: string, dependant: string): void {
    if (!this.dependants.has(source)) this.dependants.set(source, new Set());
    this.dependants.get(source)!.add(dependant);
  }

  private loadInitialValues(getInitial: (row: AttributeRow) => number): void {
    const slot = this.getSlot(configSlot);
    for (const row of Object.values(this.table.config)) {
      const value = getInitial(row);
      if (value) slot.setPosValue(row, eAttributePos.init, value);
    }
  }

  private compose(entry: AttributeRow): number[] {
    const sums = [0, 0, 0, 1, 1, 0];
    const conversions = new Map<string, number>();
    for (const data of this.contributionsTo(entry)) {
      for (const [pos, value] of data.posValues) {
        if (!value) continue;
        if (pos === eAttributePos.mul || pos === eAttributePos.div) sums[pos] *= value;
        else sums[pos] += value;
      }
      for (const [source, percent] of data.convertPercentDic) {
        conversions.set(source, (conversions.get(source) ?? 0) + percent);
      }
    }
    const [init, add, percentAdd, mul, div, extend] = sums;
    const percent = (Math.max(0, 100 + percentAdd) * Math.max(0, mul)) / Math.max(1, div);
    let total = ((init + add) * percent) / 100 + extend;
    for (const [source, share] of conversions) total += (this.getValue(source) * share) / 100;
    return [init, add, percent, extend, total];
  }

  private *contributionsTo(entry: AttributeRow): Generator<AttributeEffectData> {
    const computed = this.computeFormula(entry)?.attributeEffectDataDic.get(entry.id);
    if (computed) yield computed;
    for (const slot of this.slots.values()) {
      const data = slot.attributeEffectDataDic.get(entry.id);
      if (data) yield data;
    }
  }

  private computeFormula(entry: AttributeRow): AttributeSlot | undefined {
    const formula = this.formulas.get(entry.id);
    if (!formula?.callback) return undefined;
    const result = new AttributeSlot(this, false);
    const sources = formula.depends.filter((id) => id !== entry.id);
    formula.callback(entry, result, new Map(sources.map((id) => [id, this.getValue(id)])));
    return result;
  }
}
