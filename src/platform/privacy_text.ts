import { settings } from '../data/settings';
import { isBrowserBuild } from './hosts/host_runtimes';

/** The privacy page of builds for shops. */
const shopText = `${settings.publisher}非常重视您的隐私。本政策自 2021 年 9 月 10 日起生效，说明我们收集哪些信息、为什么收集，以及如何保护它们。

一、我们收集的信息
为了向您提供更合适的服务和广告，游戏会收集：
· 设备信息：设备标识符、MAC 地址、型号、品牌、应用包名、应用版本、屏幕分辨率和像素密度；
· 网络信息：网络连接状态和类型、IP 地址；
· 使用信息：广告的展示、点击和下载。

二、信息的使用与共享
上述信息只用于改进游戏服务和广告内容，并会提供给我们的广告合作伙伴，用于同样的目的。

三、信息的保存
信息保存在位于中国大陆境内的服务器上，保存期限为 60 天，到期后删除。

四、您的选择
游戏需要您同意本政策才能运行。如果您不同意，可以退出或卸载游戏，信息的收集会随之停止。

感谢您的信任，祝您在从蛮荒时代到火星的旅途中玩得开心！`;

/** The privacy page of browser builds, which have no game server. */
const browserText = `《${settings.gameName}》浏览器版不收集您的任何信息。

一、保存在您设备上的内容
游戏进度、设置，以及您在游戏里填写的内容，只留在这个浏览器里，不会发送给任何人。

二、广告与合作伙伴
浏览器版不播放广告，也不向任何公司提供信息。

三、网络
和打开其他网页一样，提供本页面的网站会看到您的 IP 地址。

四、您的选择
在浏览器中清除本网站的数据，游戏进度和上述内容就会全部删除。

祝您在从蛮荒时代到火星的旅途中玩得开心！`;

export const privacyText = (): string => (isBrowserBuild() ? browserText : shopText);
