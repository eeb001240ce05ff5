import './runApp';
