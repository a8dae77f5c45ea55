/*
 * Advances a simulation in fixed frames and turns, however long the steps passed to `update` are.
 * Commands come in through `recvTurnCommandList` and wait in a map until `applyTurn` takes those
 * of the next turn. It first runs the frames due up to that turn and then calls the handlers, so a
 * command takes effect after the same frame on each device.
 */
import { GEventTarget } from '../../framework/g_event_target';
import { GRandom } from '../../framework/g_random';
import {
  type LockstepCommand,
  type LockstepConnector,
  LockstepConnectorLocal,
  LockstepConnectorNetwork,
} from './lockstep_connector';
import { sLockstepSimulatorEvent } from './lockstep_event';

type CommandHandler = (params: unknown) => void;

/**
 * Turns aren't a multiple of this: 7 frames (0 to 0.096) come before the first turn, and 6 (0.112
 * to 0.192) before the second.
 */
const frameInterval = 0.016;
const turnInterval = 0.1;
/** Maximum speed after late turns, as a multiple of real time. */
const maxSpeed = 10;
/** For rounding errors in the sums of the intervals. */
const tolerance = 1e-9;

/**
 * Runs the same simulation on several devices. Commands are executed only at turns, every 0.1 seconds. Between turns,
 * the simulation runs in frames of a fixed length. It stops before a turn whose commands haven't arrived.
 */
export class LockstepSimulator extends GEventTarget {
  isFastRunning = false;
  isCompleted = false;
  private connector!: LockstepConnector;
  private randomSource!: GRandom;
  private readonly commandHandlers = new Map<string, CommandHandler>();
  /** Received commands by turn. */
  private readonly turnCommandListMap = new Map<number, LockstepCommand[]>();
  private simulatorElapsedTime = 0;
  private nextSimulatorUpdateTick = 0;
  private nextTurnUpdateTick = turnInterval;
  private nextTurnIndex = 1;
  /**
   * The turn expected next, one after the highest received.
   */
  private lastRecvCommandTurnIndex = 1;
  private lastGetCommandTurnIndex = 0;

  constructor() {
    super();
    this.reset(false);
  }

  /** Restarts the simulation. All players need the same seed, so that their random numbers are equal. */
  reset(network: boolean, seed?: number): void {
    // Handlers and event listeners stay registered; only the state of the run is cleared.
    this.turnCommandListMap.clear();
    this.connector = network
      ? new LockstepConnectorNetwork()
      : new LockstepConnectorLocal((commands) => this.recvTurnCommandList(this.nextTurnIndex, commands));
    this.simulatorElapsedTime = this.nextSimulatorUpdateTick = 0;
    this.nextTurnUpdateTick = turnInterval;
    this.nextTurnIndex = this.lastRecvCommandTurnIndex = 1;
    this.lastGetCommandTurnIndex = 0;
    // A seed of 0 counts as missing and becomes 1.
    this.randomSource = new GRandom(seed || 1);
    this.isCompleted = this.isFastRunning = false;
  }

  random(): number {
    return this.randomSource.randomf();
  }

  onCommand(name: string, handler: CommandHandler): void {
    this.commandHandlers.set(name, handler);
  }

  sendCommand(name: string, params?: unknown): void {
    this.connector.sendCommand({ name, params });
  }

  sendComplete(result: unknown): void {
    if (this.isCompleted) return;
    this.isCompleted = true;
    this.connector.sendComplete(result);
  }

  recvTurnCommandList(turn: number, commands: LockstepCommand[]): void {
    if (turn <= this.lastGetCommandTurnIndex) return;
    this.turnCommandListMap.set(turn, commands);
    // If turn 5 arrives while 3 is expected, turns 3 and 4 are requested and 6 is expected next.
    // When turn 3 arrives later, it is only stored.
    const expected = this.lastRecvCommandTurnIndex;
    if (turn < expected) return;
    this.lastRecvCommandTurnIndex = turn + 1;
    if (turn > expected) this.connector.requestFrameCommandLists(expected, turn - 1);
  }

  update(dt: number): void {
    // With 0 or 1 waiting turns the speed is 1, with 2 or 3 it is 2, with 9 it is 5, and from 18
    // on it is the maximum.
    const speed = Math.min(Math.ceil((this.turnCommandListMap.size + 1) / 2), maxSpeed);
    this.isFastRunning = speed > 1;
    let target = this.simulatorElapsedTime + dt * speed;
    while (target >= this.nextTurnUpdateTick - tolerance) {
      if (!this.applyTurn()) {
        // Time stops at the turn and the rest of the step is dropped, so the next update tries the
        // same turn again.
        target = this.nextTurnUpdateTick;
        break;
      }
      this.nextTurnUpdateTick += turnInterval;
    }
    this.simulatorElapsedTime = target;
    this.runFrames(target);
  }

  private applyTurn(): boolean {
    // The local connector delivers its commands during this call, so the lookup must come after
    // it.
    this.connector.onPreTurnUpdate();
    const commands = this.turnCommandListMap.get(this.nextTurnIndex);
    if (!commands) return false;
    this.turnCommandListMap.delete(this.nextTurnIndex);
    this.lastGetCommandTurnIndex = this.nextTurnIndex;
    // Must come before the handlers, or frames due before this turn would already see its
    // commands.
    this.runFrames(this.nextTurnUpdateTick);
    for (const { name, params } of commands) this.commandHandlers.get(name)?.(params);
    this.nextTurnIndex++;
    return true;
  }

  private runFrames(until: number): void {
    while (this.nextSimulatorUpdateTick <= until + tolerance) {
      this.nextSimulatorUpdateTick += frameInterval;
      this.emit(sLockstepSimulatorEvent.simulateUpdate, frameInterval);
    }
  }
}
