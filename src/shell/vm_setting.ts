import { GModule } from '../framework/g_module';

/** Empty, because the settings dialog uses the services directly. */
export class VMSetting extends GModule {}
