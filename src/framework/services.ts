import type { EventRow } from '../data/event_config';

/**
 * Objects from higher layers that the framework calls. It must not import them, so the game's entry passes them to
 * `provideServices` before the first scene. Until then, and in some tests, the defaults below are used.
 */
export interface Services {
  sGHttp: {
    /** The arguments in the page's address. */
    getLaunchArgs(): Record<string, string>;
  };
  /** Numbers of the distribution channels by name, and names by number. */
  enumChannelType: Readonly<Record<string, string | number>>;
  sChannelConfigManager: { init(channel: number, overrides: Record<string, unknown>): void };
  sThirdPlatformUtil: {
    initChannel(channel: number): void;
    hasFileSystem(): boolean;
    readFileSync(name: string, encoding: 'utf8'): string | null | undefined;
    writeFile(name: string, text: string, encoding: 'utf8', done: (ok: boolean) => void): void;
    removeFile(name: string): void;
  };
  sGAnalytics: { reportAnalytics(row: EventRow, params?: Record<string, string>): void };
  sGFrameTask: { init(): void };
  sGAudio: { init(): void };
  sGLanguage: { init(language: number, done: (ok: boolean) => void): void };
  i18n: { t(key: string): string };
  sGUI: { reset(): void; clear(): void };
  sGRes: { clear(): void };
}

const nothing = () => {};

export const services: Services = {
  sGHttp: { getLaunchArgs: () => ({}) },
  enumChannelType: {},
  sChannelConfigManager: { init: nothing },
  sThirdPlatformUtil: {
    initChannel: nothing,
    hasFileSystem: () => false,
    readFileSync: () => null,
    writeFile: (_name, _text, _encoding, done) => done(false),
    removeFile: nothing,
  },
  sGAnalytics: { reportAnalytics: nothing },
  sGFrameTask: { init: nothing },
  sGAudio: { init: nothing },
  sGLanguage: { init: (_language, done) => done(true) },
  i18n: { t: (key) => key },
  sGUI: { reset: nothing, clear: nothing },
  sGRes: { clear: nothing },
};

export function provideServices(provided: Partial<Services>): void {
  Object.assign(services, provided);
}
