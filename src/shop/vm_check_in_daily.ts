import { GModule } from '../framework/g_module';

/** The view-model of the daily check-in. Empty, because no screen shows that check-in. */
export class VMCheckInDaily extends GModule {}
