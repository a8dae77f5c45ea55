import { emoji, plate, shadow } from '../kit';

export default {
  'images/main/ui137': shadow(emoji('gem-stone', { size: 80 })),
  'kit/button_green': plate(240, 96, { color: '#5ccb3a' }),
};
