import { director } from '../../engine/director';
import { sLockstepSimulatorEvent } from './lockstep_event';

export interface LockstepCommand {
  name: string;
  params?: unknown;
}

/** Sends the commands of a simulation, and delivers the commands of each turn. */
export interface LockstepConnector {
  sendCommand(command: LockstepCommand): void;
  sendComplete(result: unknown): void;
  /** Requests the missing turns `from` to `to`, both included. */
  requestFrameCommandLists(from: number, to: number): void;
  /** Called before the simulator starts its next turn. */
  onPreTurnUpdate(): void;
}

/** For a single player. His commands run at the next turn. */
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

/** Does nothing, because there is no server for it yet. */
export class LockstepConnectorNetwork implements LockstepConnector {
  sendCommand(): void {}
  sendComplete(): void {}
  requestFrameCommandLists(): void {}
  onPreTurnUpdate(): void {}
}
