document.title = 'Donut Dogs';
