import type { EventRow } from '../data/event_config';

/**
 * What the framework calls in the layers above it, under the names that they have there. The framework imports
 * none of them: the game's entry hands them over with `provideServices` before the first scene runs. Until then,
 * and in tests of a single part, the plain stand-ins below answer.
 */
export interface Services {
  sGHttp: {
    /** The arguments in the address of the page. */
    getLaunchArgs(): Record<string, string>;
  };
  /** Distribution channels: number by name (and, as in every enumeration of numbers, name by number). */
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
