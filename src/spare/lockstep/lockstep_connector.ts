import { director } from '../../engine/director';
import { sLockstepSimulatorEvent } from './lockstep_event';

export interface LockstepCommand {
  name: string;
  params?: unknown;
}

/** Where the commands of a simulation go, and come from. */
export interface LockstepConnector {
  sendCommand(command: LockstepCommand): void;
  sendComplete(result: unknown): void;
  /** Asks for turns that have not arrived, both bounds included. */
  requestFrameCommandLists(from: number, to: number): void;
  /** The simulator is about to take its next turn. */
  onPreTurnUpdate(): void;
}

/** Plays alone: what the player commands is the next turn. */
export class LockstepConnectorLocal implements LockstepConnector {
  private commands: LockstepCommand[] = [];

  constructor(private readonly deliver: (commands: LockstepCommand[]) => void) {}

  sendCommand(command: LockstepCommand): void {
    this.commands.push(command);
  }

  sendComplete(result: unknown): void {
    director.emit(sLockstepSimulatorEvent.completed, result);
  }

  requestFrameCommandLists(): void {}

  onPreTurnUpdate(): void {
    const { commands } = this;
    this.commands = [];
    this.deliver(commands);
  }
}

/** There is no server for this yet, so nothing ever comes. */
export class LockstepConnectorNetwork implements LockstepConnector {
  sendCommand(): void {}
  sendComplete(): void {}
  requestFrameCommandLists(): void {}
  onPreTurnUpdate(): void {}
}
