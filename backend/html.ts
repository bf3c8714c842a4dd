import type { ServerResponse } from 'node:http';

export const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const STYLE = `body{font:16px/1.5 system-ui;color:#33383a;background:#fff9ef;margin:0 auto;padding:24px 16px}
h1{font-size:24px}h2{font-size:18px;margin:0}a{color:#1b5e8c}
input,button{font:inherit;display:block;width:100%;box-sizing:border-box;margin:4px 0 16px;padding:10px}`;

/** Sends an HTML page in the style that all web pages outside the app share. */
export const sendPage = (response: ServerResponse, title: string, body: string, style = '') => {
  response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' })
    .end(`<!doctype html><html lang="en"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${escapeHtml(title)}</title>
<style>${STYLE}${style}</style>${body}</html>`);
};
