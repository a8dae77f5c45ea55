import type { GamePage } from '../../support/browser_bench';

export interface OpenPage extends GamePage {
  goto(address: string): Promise<unknown>;
  /** Also closes the browser. */
  close(): Promise<void>;
}

/** Actions of a mouse or keyboard in the format of the WebDriver standard. */
export interface Actions {
  type: 'pointer' | 'key';
  id: string;
  parameters?: object;
  actions: object[];
}

/** The functions of a browser's driver. Each browser has its own protocol. */
export interface Driver {
  go(address: string): Promise<unknown>;
  /** Runs code in the page that returns a promise, and returns its result. */
  run(code: string): Promise<unknown>;
  act(actions: Actions): Promise<unknown>;
  /** Returns a PNG in Base64. */
  shoot(): Promise<string>;
  close(): Promise<void>;
}

const KEYS: Record<string, string> = { Control: '\uE009', Enter: '\uE007' };

/** A page of a browser that Playwright doesn't support as it is installed. */
export class DrivenPage implements OpenPage {
  constructor(private readonly driver: Driver) {}

  readonly mouse = {
    move: (x: number, y: number) => this.point({ type: 'pointerMove', x: Math.round(x), y: Math.round(y) }),
    down: () => this.point({ type: 'pointerDown', button: 0 }),
    up: () => this.point({ type: 'pointerUp', button: 0 }),
  };

  readonly keyboard = {
    /** Presses one key, or several together such as "Control+a". */
    press: async (keys: string) => {
      const values = keys.split('+').map((key) => KEYS[key] ?? key);
      await this.keys([
        ...values.map((value) => ({ type: 'keyDown', value })),
        ...values.reverse().map((value) => ({ type: 'keyUp', value })),
      ]);
    },
    insertText: (text: string) =>
      this.keys([...text].flatMap((value) => ['keyDown', 'keyUp'].map((type) => ({ type, value })))),
  };

  async goto(address: string): Promise<void> {
    await this.driver.go(address);
  }

  async evaluate<Result, Argument>(
    work: (argument: Argument) => Result | Promise<Result>,
    argument?: Argument,
  ): Promise<Result> {
    return (await this.driver.run(`(${work})(${JSON.stringify(argument)})`)) as Result;
  }

  async screenshot(): Promise<Buffer> {
    return Buffer.from(await this.driver.shoot(), 'base64');
  }

  close(): Promise<void> {
    return this.driver.close();
  }

  private async point(action: object): Promise<void> {
    await this.driver.act({
      type: 'pointer',
      id: 'mouse',
      parameters: { pointerType: 'mouse' },
      actions: [action],
    });
  }

  private async keys(actions: object[]): Promise<void> {
    await this.driver.act({ type: 'key', id: 'keyboard', actions });
  }
}
