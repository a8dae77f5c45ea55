import { type CurrencyRow, sCurrencyConfig } from '../data/currency_config';
import { sGGame } from '../framework/g_game';
import { sGNumber } from '../framework/g_number';
import { sGTime } from '../framework/g_time';
import { LocalModule } from '../framework/local_module';
import { SaveDictionary } from '../framework/save_table';
import { sLocalCurrencyEvent } from './local_currency_event';
import type { eReasonType } from './reason_type';

export { sLocalCurrencyEvent } from './local_currency_event';

export class LocalCurrencyRecord {
  oid = 0;
  cid = '';
  /** Masked by `sGNumber.encryptNumber`. */
  value = 0;
}

const defaultMax = 1e50;
/** Milliseconds. Changes of a currency with `delaySave` are saved after this time. */
const saveDelay = 5000;

/** The player's amount of each currency. Check the price before `use`, because the amount just stops at the minimum. */
export class LocalCurrency extends LocalModule {
  private readonly table = new SaveDictionary(this, 'currency', () => new LocalCurrencyRecord());
  private delayedSince = 0;
  private anyChanged = false;

  get data(): Record<string, LocalCurrencyRecord> {
    return this.table.data;
  }

  override load(): void {
    for (const { id, min } of Object.values(sCurrencyConfig.config)) {
      const record = this.table.get(id);
      // Deletes an amount that is no number or below the minimum. The player then has the default amount.
      if (record && !(sGNumber.decryptNumber(record.value) >= min)) delete this.data[id];
    }
  }

  override save(): void {
    if (this.delayedSince && sGTime.timestamp() - this.delayedSince > saveDelay) this.changed();
  }

  override lateUpdate(): void {
    if (!this.anyChanged) return;
    this.anyChanged = false;
    sGGame.emit(sLocalCurrencyEvent.notifyChangedWhenLateUpdate);
  }

  get(currency: CurrencyRow): number {
    return sGNumber.decryptNumber(this.getRecord(currency).value);
  }

  add(currency: CurrencyRow, amount: number, reason?: eReasonType): void {
    if (amount > 0) this.change(currency, amount, reason);
  }

  use(currency: CurrencyRow, amount: number, reason?: eReasonType): void {
    if (amount > 0) this.change(currency, -amount, reason);
  }

  set(currency: CurrencyRow, value: number): void {
    sGGame.emit(sLocalCurrencyEvent.set, currency, this.store(currency, value));
  }

  private change(currency: CurrencyRow, delta: number, reason?: eReasonType): void {
    const value = this.store(currency, this.get(currency) + delta);
    sGGame.emit(sLocalCurrencyEvent.changed, currency, value, delta, reason);
  }

  /** Stores the amount, limited to the currency's range and rounded down. Returns it before rounding. */
  private store(currency: CurrencyRow, wanted: number): number {
    const value = Math.min(currency.max ?? defaultMax, Math.max(currency.min, wanted));
    this.getRecord(currency).value = sGNumber.encryptNumber(Math.floor(value));
    if (currency.delaySave) this.delayedSince ||= sGTime.timestamp();
    else this.changed();
    this.anyChanged = true;
    return value;
  }

  private changed(): void {
    this.delayedSince = 0;
    this.table.changed();
  }

  private getRecord(currency: CurrencyRow): LocalCurrencyRecord {
    const known = this.table.get(currency.id);
    if (known) return known;
    const record = this.table.create(currency.id);
    record.value = sGNumber.encryptNumber(currency.defaultValue);
    return record;
  }
}
