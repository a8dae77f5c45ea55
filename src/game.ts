/*
 * Starts the game in three steps: it hands the shared objects of the net, platform and ui modules
 * to the framework, registers the bundles and asks the director for the boot scene. Importing it
 * also runs `launch_init`, which is imported for its side effects alone.
 */
import { registerBundles } from './bundles';
import { director } from './engine/director';
import { provideServices } from './framework/services';
import { sGHttp } from './net/g_http';
import { sChannelConfigManager } from './platform/channel_config_manager';
import { enumChannelType } from './platform/common_channel_config';
import { sGAnalytics } from './platform/ganalytics';
import { sThirdPlatformUtil } from './platform/third_platform_util';
import { sGAudio } from './ui/g_audio';
import { sGFrameTask } from './ui/g_frame_task';
import { sGLanguage } from './ui/g_language';
import { sGRes } from './ui/g_res';
import { sGUI } from './ui/g_ui';
import { i18n } from './ui/i18n';
import './shell/launch_init';

/** Starts the game. The host must be set before: a browser, or the one for tests. */
export function startGame(): void {
  provideServices({
    sGHttp,
    enumChannelType,
    sChannelConfigManager,
    sThirdPlatformUtil,
    sGAnalytics,
    sGFrameTask,
    sGAudio,
    sGLanguage,
    i18n,
    sGUI,
    sGRes,
  });
  registerBundles();
  // Comes last, so that services and bundles are already registered when the scene starts to load.
  director.loadScene('scenes/boot');
}
