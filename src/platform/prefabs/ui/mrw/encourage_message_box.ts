export { default } from '../../common/encourage_message_box';
