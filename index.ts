import './src/app/shell/entry';
