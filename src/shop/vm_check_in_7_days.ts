import { GModule } from '../framework/g_module';

/** The view-model of the seven-day check-in. Empty, because no screen shows that check-in. */
export class VMCheckIn7Days extends GModule {}
