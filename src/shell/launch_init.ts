import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBaseInfo } from '../framework/local_base_info';
import { VMData } from '../framework/vm_data';
import { ClientInfo } from '../net/client_info';
import { VMSplashAd } from '../platform/vm_splash_ad';
import { VMApp } from './vm_app';

// The modules that are needed before the game's code is loaded. They are the first in their containers.
sGLog.log('resources bundle script init');
sGViewModel.addModule(VMApp);
sGViewModel.addModule(VMSplashAd);
sGViewModel.addModule(VMData);
sGGame.localModel.addModule(LocalBaseInfo);
sGGame.clientModel.addModule(ClientInfo);
