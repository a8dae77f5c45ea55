/*
 * Simulates a shop whose purchases run in renewing periods of ten seconds. `load` reads the stored
 * record, `buy` adds to it, and `restore` brings expired purchases up to date; both `buy` and
 * `restore` report to the one listener. The record in memory is keyed by order id and written back
 * as a whole.
 */
import { v4 as uuid } from 'uuid';
import { host } from '../../engine/host';
import { sGLog } from '../../framework/g_log';
import { sGTime } from '../../framework/g_time';
import type { TransactionListener } from '../thirdplatform';

interface Transaction {
  productID: string;
  orderID: string;
  /** Time of the purchase, or start of the current period. */
  time: number;
  /** Milliseconds. */
  duration: number;
  renew: boolean;
}

const duration = 10000;

/**
 * The duration must be positive because `restore` divides by it.
 */
const isTransaction = (value?: Partial<Transaction>): boolean =>
  typeof value?.productID === 'string' &&
  typeof value.time === 'number' &&
  typeof value.duration === 'number' &&
  value.duration > 0;

/** Simulated purchases, kept in the browser's storage. */
export class WebTransactions {
  transactionItemName = 'transactionsCompleted_v4';
  transactionsCompleted: Record<string, Transaction> = {};
  private listener?: TransactionListener;

  load(): void {
    this.transactionsCompleted = {};
    const text = host.storage.getItem(this.transactionItemName);
    if (!text) return;
    try {
      const stored: unknown = JSON.parse(text);
      // Arrays are objects too, so they need their own check. The error is caught below, and the
      // record stays empty.
      if (typeof stored !== 'object' || !stored || Array.isArray(stored)) throw new Error('not a record');
      this.transactionsCompleted = Object.fromEntries(
        Object.entries(stored).filter(([, each]) => isTransaction(each)),
      );
    } catch (error) {
      sGLog.error('stored purchases cannot be read', error);
    }
  }

  /** Only the first listener counts. */
  listen(listener: TransactionListener): void {
    this.listener ??= listener;
  }

  buy(productID: string): void {
    const bought = { productID, orderID: uuid(), time: sGTime.timestamp(), duration, renew: true };
    this.transactionsCompleted[bought.orderID] = bought;
    // Stored before the listener hears of it, so an exception in the listener does not lose the
    // purchase.
    this.store();
    this.tell(bought);
  }

  /** Reports all purchases. An expired one starts a new period if it renews, and is removed otherwise. */
  restore(): void {
    // Without a listener nothing is renewed, so no new period starts unreported.
    if (!this.listener) return;
    const now = sGTime.timestamp();
    for (const [key, bought] of Object.entries(this.transactionsCompleted)) {
      const periods = Math.floor((now - bought.time) / bought.duration);
      if (periods >= 1) {
        if (!bought.renew) {
          delete this.transactionsCompleted[key];
          continue;
        }
        // Moves by whole periods, so the rhythm of the first purchase is kept. Bought at 0 and
        // restored at 25000, it now starts at 20000, not at 25000.
        bought.time += periods * bought.duration;
        this.store();
      }
      this.tell(bought);
    }
  }

  private tell({ productID, orderID, time, duration }: Transaction): void {
    this.listener?.(productID, orderID, time, duration);
  }

  private store(): void {
    host.storage.setItem(this.transactionItemName, JSON.stringify(this.transactionsCompleted));
  }
}
