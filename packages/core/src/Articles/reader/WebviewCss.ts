import { getTheme } from '@kelvo/theme';

const green = encodeURIComponent(getTheme().colors.primary);
const check =
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 22 22"><circle cx="11" cy="11" r="11" fill="${green}"/>` +
  '<path d="M6.4 11.4l3.1 3.1 6.1-6.8" fill="none" stroke="%23fff" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"/></svg>';

/** The style sheet for the web pages of articles. Its fonts "Work Sans" and "Recoleta-Bold" must be passed to `WebPage` as well. */
export const WebviewCss = `
*,::before,::after{box-sizing:border-box}
article,aside,figcaption,figure,footer,header,hgroup,main,nav,section{display:block}
html{font-size:16px;-webkit-text-size-adjust:100%;text-size-adjust:100%;-webkit-tap-highlight-color:transparent}
body{margin:0;background:#fff;color:#505b7d;font-family:"Work Sans",-apple-system,BlinkMacSystemFont,"Segoe UI",Roboto,sans-serif,
"Apple Color Emoji","Segoe UI Emoji","Noto Color Emoji";font-size:1rem;font-weight:400;line-height:1.5;text-align:left;
overflow-wrap:anywhere;-webkit-font-smoothing:antialiased;-moz-osx-font-smoothing:grayscale}
h1,h2,h3,h4,h5,h6{margin:0 0 .5rem;color:#150b2c;font-family:"Recoleta-Bold",serif;font-weight:500;line-height:1.25;letter-spacing:-.74px}
h1{font-size:1.75rem}
h2{font-size:1.375rem}
h3,h4,h5,h6{font-size:1.125rem}
p{margin:0 0 1rem;letter-spacing:-.34px}
ul,ol,dl,pre,address{margin:0 0 1rem}
ul ul,ul ol,ol ul,ol ol{margin-bottom:0}
ul,ol{padding-left:1.5rem}
li{margin-bottom:.25rem}
dt{font-weight:600}
dd{margin:0 0 .5rem}
blockquote,figure{margin:0 0 1rem}
blockquote{padding-left:1rem;border-left:3px solid #dddddd}
b,strong{font-weight:600}
small{font-size:80%}
sub,sup{position:relative;font-size:75%;line-height:0;vertical-align:baseline}
sub{bottom:-.25em}
sup{top:-.5em}
pre,code{font-family:monospace;font-size:1em}
pre{overflow:auto}
a{color:${getTheme().colors.primaryDark};text-decoration:none}
a:hover{text-decoration:underline}
img{display:block;max-width:100%;height:auto;margin:0 auto 1rem;border:0}
table{display:block;width:100%;margin-bottom:1rem;overflow-x:auto;-webkit-overflow-scrolling:touch;border-collapse:collapse}
th,td{padding:.75rem;border:1px solid #dddddd;text-align:left;vertical-align:top}
caption{caption-side:bottom;padding:.75rem 0;text-align:left}
hr{height:1px;margin:1rem 0;border:0;background:#dddddd}
button,input,optgroup,select,textarea{margin:0;font:inherit;line-height:inherit}
[hidden],template{display:none!important}
.takeaway h1{margin-bottom:1rem}
.takeaway ul,.takeaway ol{padding-left:38px;list-style:none}
.takeaway li{position:relative;min-height:26px;margin-bottom:24px}
.takeaway li::before{position:absolute;top:4px;left:-38px;width:22px;height:22px;content:"";background:url('data:image/svg+xml,${check}') center/cover no-repeat}
`;
